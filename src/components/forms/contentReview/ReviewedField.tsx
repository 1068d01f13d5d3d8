import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { InputField } from '@/components/ui/Input';

import type { ContentReviewItem } from './ContentReviewItem';

interface ReviewedFieldProps {
  item: ContentReviewItem;
  text: string;
  /** Without it the text can be read only. */
  onChangeText?: (text: string) => void;
}

/** The text that is to be submitted in place of the one under review. */
export function ReviewedField({ item, text, onChangeText }: ReviewedFieldProps) {
  const { title, maxLength, height } = item;
  const isMultiline = item.multiline ?? height !== undefined;
  return (
    <View
      className={cn(
        'rounded-lg border bg-background-0 px-3 pt-2.5 pb-2',
        onChangeText ? 'border-border-300' : 'border-[#4698FF]',
        !isMultiline && 'flex-row items-center gap-2',
      )}
      style={{ minHeight: height }}
    >
      {onChangeText ? (
        <InputField
          aria-label={title}
          value={text}
          onChangeText={onChangeText}
          multiline={isMultiline}
          maxLength={maxLength}
          textAlignVertical={isMultiline ? 'top' : 'center'}
          className={cn('web:resize-none', isMultiline ? 'h-[200px] flex-none' : 'h-auto min-h-7')}
        />
      ) : (
        // Android does not scroll a field that cannot be edited.
        <Text
          className={cn(
            'text-sm text-text-900',
            isMultiline ? 'min-h-[200px] pb-5' : 'flex-1 py-1',
          )}
        >
          {text}
        </Text>
      )}
      {maxLength !== undefined && (
        <Text
          pointerEvents="none"
          className={cn(
            'text-xs text-text-500',
            isMultiline && 'absolute end-3 bottom-2.5 bg-background-0 ps-1',
          )}
        >
          {`${text.length}/${maxLength}`}
        </Text>
      )}
    </View>
  );
}
