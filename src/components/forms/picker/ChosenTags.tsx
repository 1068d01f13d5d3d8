import { useTranslation } from 'react-i18next';
import { ScrollView, Text, View } from 'react-native';

import { withColon } from '@/core/format/withColon';

import type { PickerOption } from './options';
import { Tag } from './Tag';

/** The tags that stand before the number of the others. */
const MAX_TAGS = 3;

interface ChosenTagsProps {
  options: readonly PickerOption[];
}

/** The first chosen options in a trigger. */
export function TriggerTags({ options }: ChosenTagsProps) {
  const others = options.length - MAX_TAGS;
  return (
    <View className="flex-1 flex-row flex-wrap gap-1.5 py-2">
      {options.slice(0, MAX_TAGS).map(({ label, value }) => (
        <Tag key={value} label={label} className="max-w-[80px] min-w-[50px] shrink-0" />
      ))}
      {others > 0 && (
        <Tag
          label={`+${others}`}
          className="max-w-[60px] min-w-[40px] bg-primary-100"
          textClassName="font-medium text-primary-600"
        />
      )}
    </View>
  );
}

interface RemovableTagsProps extends ChosenTagsProps {
  onRemove: (option: PickerOption) => void;
}

/** The first chosen options in the head of a sheet. */
export function RemovableTags({ options, onRemove }: RemovableTagsProps) {
  const { t } = useTranslation();
  const others = options.length - MAX_TAGS;
  return (
    <View className="mx-1 mt-3 flex-row items-center gap-2">
      <Text className="shrink-0 text-xs text-text-500">{withColon(t('selected'))}</Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerClassName="gap-2"
        keyboardShouldPersistTaps="handled"
      >
        {options.slice(0, MAX_TAGS).map((option) => (
          <Tag
            key={option.value}
            label={option.label}
            className="min-w-[50px]"
            onRemove={() => onRemove(option)}
          />
        ))}
        {others > 0 && <Tag label={`+${others}`} className="min-w-[40px]" />}
      </ScrollView>
    </View>
  );
}
