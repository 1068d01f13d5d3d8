/*
 * Lays out a heading in a row between two optional slots, with an optional description below it.
 * Size and type pick classes from the tables, and `titleClassName` comes last so that it can
 * override them.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';

/**
 * Class names are written out whole because Tailwind finds them by scanning the source text.
 */
const SIZE = { xs: 'text-xs', sm: 'text-sm', base: 'text-base', lg: 'text-lg' };
const TYPE = { label: 'text-text-900', model: 'font-bold text-text-950' };

interface TitleProps {
  title: string;
  size?: keyof typeof SIZE;
  type?: keyof typeof TYPE;
  titleClassName?: string;
  leftSlot?: ReactNode;
  rightSlot?: ReactNode;
  /**
   * `rightSlot` stays hidden unless this is true.
   */
  useRightSlot?: boolean;
  /** A second line, smaller and paler. */
  describe?: string;
  className?: string;
}

export function Title({
  title,
  size = 'sm',
  type = 'label',
  titleClassName,
  leftSlot,
  rightSlot,
  useRightSlot = false,
  describe,
  className,
}: TitleProps) {
  return (
    <View className={className}>
      <View className="flex-row items-start gap-2">
        {leftSlot}
        <Text role="heading" className={cn('shrink', SIZE[size], TYPE[type], titleClassName)}>
          {title}
        </Text>
        {useRightSlot && rightSlot}
      </View>
      {!!describe && <Text className="mt-1 text-xs text-new-black-500">{describe}</Text>}
    </View>
  );
}
