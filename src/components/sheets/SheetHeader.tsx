/*
 * Draws the top of a sheet: the drag indicator, and under it the headings if there are any. It
 * handles no gesture itself, since SheetPanel wraps the whole header in its drag detector.
 */
import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type TextStyle } from 'react-native';

import { cn } from '@/components/ui/cn';

export interface SheetHeaderProps {
  /** A text is set as the heading; an element is drawn as it is. */
  title?: ReactNode;
  /**
   * Applies to a text title only; an element brings its own style.
   */
  titleStyle?: StyleProp<TextStyle>;
  subtitle?: ReactNode;
  /** Drawn under the headings. */
  subtitleComponent?: ReactNode;
  showDragIndicator?: boolean;
  /** A line under the headings. */
  useBorder?: boolean;
}

export function SheetHeader({
  title,
  titleStyle,
  subtitle,
  subtitleComponent,
  showDragIndicator = true,
  useBorder = true,
}: SheetHeaderProps) {
  // An empty title counts as none. Without this check a sheet with no headings would still show
  // their padding and the border line, for example when CustomActionsheet leaves them out and
  // passes just showDragIndicator.
  const hasHeadings = Boolean(title || subtitle || subtitleComponent);
  return (
    <>
      {showDragIndicator && (
        <View className="items-center pt-2">
          <View className="h-1 w-9 rounded-full bg-background-200" />
        </View>
      )}
      {hasHeadings && (
        <View className={cn('px-3 pt-3 pb-2.5', useBorder && 'border-b border-border-100 pb-3')}>
          {typeof title === 'string' ? (
            <Text
              role="heading"
              className="text-center text-lg font-semibold text-text-900"
              style={titleStyle}
            >
              {title}
            </Text>
          ) : (
            title
          )}
          {typeof subtitle === 'string' ? (
            <Text className="pt-1 text-center text-xs font-light text-text-700">{subtitle}</Text>
          ) : (
            subtitle
          )}
          {subtitleComponent}
        </View>
      )}
    </>
  );
}
