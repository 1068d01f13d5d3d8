/*
 * Draws a card whose heading is always visible and whose details and children are rendered only
 * while it is open. It holds no state: a press calls the caller's handler, and the card changes
 * when a new isOpen comes back.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { InfoList, type InfoListRow } from '@/components/lists/InfoList';
import { Icon } from '@/components/theme/Icon';

/**
 * The lines are keyed by their text, so the ones in a card should differ from each other.
 */
interface ExpandableCardProps {
  /**
   * An empty title is shown as two dashes, so the heading keeps something to press.
   */
  title: string;
  /** Stand below the title. */
  lines: readonly string[];
  /**
   * Also sets aria-expanded and the direction of the arrow.
   */
  isOpen: boolean;
  onToggle: () => void;
  /** Show while it is open. */
  details: readonly InfoListRow[];
  /** Stands below them. */
  children?: ReactNode;
}

/** A member in a list, with what a press unfolds. */
export const ExpandableCard = ({
  title,
  lines,
  isOpen,
  onToggle,
  details,
  children,
}: ExpandableCardProps) => (
  <View className="mb-3 rounded-lg bg-background-0 p-4">
    <Pressable
      role="button"
      aria-expanded={isOpen}
      onPress={onToggle}
      className="flex-row items-center justify-between gap-3 active:opacity-70"
    >
      <View className="min-w-0 shrink gap-1">
        <Text className="text-sm font-semibold text-text-900">{title || '--'}</Text>
        {lines.map((line) => (
          <Text key={line} className="text-xs text-text-600">
            {line}
          </Text>
        ))}
      </View>
      <Icon name={isOpen ? 'Arrow-up' : 'Arrow-down'} size={18} className="text-text-500" />
    </Pressable>
    {isOpen && (
      <View className="mt-3 gap-3 rounded-lg bg-background-50 p-3">
        <InfoList data={details} />
        {children}
      </View>
    )}
  </View>
);
