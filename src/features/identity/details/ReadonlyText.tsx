import { Text, View } from 'react-native';

import { FormSection } from '@/components/page/FormSection';
import { cn } from '@/components/ui/cn';

interface ReadonlyTextProps {
  title: string;
  text: string;
  /** Gives the text a box of several lines. */
  isMultiline?: boolean;
  /** Stands after the text. */
  unit?: string;
}

/** A value that was handed in, in a box like that of its field. */
export const ReadonlyText = ({ title, text, isMultiline, unit }: ReadonlyTextProps) => (
  <FormSection title={title}>
    <View
      className={cn(
        'flex-row gap-2 rounded-lg border border-border-100 bg-background-50 px-3',
        isMultiline ? 'min-h-20 py-2' : 'min-h-10 items-center',
      )}
    >
      <Text
        selectable
        numberOfLines={isMultiline ? undefined : 1}
        className={cn('flex-1 text-sm text-text-900', isMultiline && 'leading-[22px]')}
      >
        {text}
      </Text>
      {unit && <Text className="text-sm text-text-500">{unit}</Text>}
    </View>
  </FormSection>
);
