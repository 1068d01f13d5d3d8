import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';

const CJK = '\\u4E00-\\u9FFF\\u3400-\\u4DBF\\uF900-\\uFAFF';
const isCjk = new RegExp(`[${CJK}]`);
const segments = new RegExp(`[${CJK}]+|[^${CJK}]+`, 'g');

/** The title cut where Chinese characters and others meet. */
export const splitTabTitleSegments = (title: string): string[] => title.match(segments) ?? [''];

/** The least room that a title gets, in points. */
export function estimateTabTitleWidth(title: string): number {
  const widths = [...title].map((character) => {
    if (isCjk.test(character)) return 14;
    return /\s/.test(character) ? 4.2 : 8.12;
  });
  return Math.ceil(widths.reduce((sum, width) => sum + width, 0)) + 16;
}

interface TabLabelProps {
  title: string;
  isActive: boolean;
  className?: string;
}

/** Some Android phones cut a text that mixes scripts, so each script gets a text of its own. */
function Title({ title, isActive, className }: TabLabelProps) {
  const texts = splitTabTitleSegments(title);
  return texts.map((text, index) => (
    <Text
      key={index}
      numberOfLines={1}
      allowFontScaling={false}
      className={cn(
        'py-1 text-[14px] leading-[22px]',
        isActive ? 'font-medium text-typography-800' : 'text-typography-400',
        texts.length === 1 && className,
      )}
      style={{ includeFontPadding: false, textAlignVertical: 'center' }}
    >
      {text}
    </Text>
  ));
}

interface TabLabelWithBadgeProps extends TabLabelProps {
  /** Joins `className` while the tab is active. */
  activeClassName?: string;
  /** A snug title takes the room of its letters alone. */
  isSnug?: boolean;
  badge: ReactNode;
}

/** The title of a tab and its badge, with room for the bolder active form: a choice moves no other tab. */
export function TabLabel({
  title,
  isActive,
  className,
  activeClassName,
  isSnug = false,
  badge,
}: TabLabelWithBadgeProps) {
  const active = <Title title={title} isActive className={cn(className, activeClassName)} />;
  return (
    <View style={!isSnug && { minWidth: estimateTabTitleWidth(title) }}>
      <View aria-hidden className="flex-row items-center justify-center opacity-0">
        {active}
        {badge}
      </View>
      <View className="absolute inset-0 flex-row items-center justify-center">
        {isActive ? active : <Title title={title} isActive={false} className={className} />}
        {badge}
      </View>
    </View>
  );
}
