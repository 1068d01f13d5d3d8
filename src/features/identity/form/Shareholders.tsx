/*
 * Repeats one set of fields for each shareholder, with a button to remove each and one to add
 * another. The form state owns the count, the field list and the values; nothing is kept here.
 * Each input is a StepField, bound by inputAt to a key made from position and field name.
 */
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { ButtonText } from '@/components/ui/Button';
import { DebounceButton } from '@/components/widgets/DebounceButton';

import { shareholderKey } from './shareholderValues';
import { StepField } from './StepField';
import { inputAt, type StepFormState } from './useStepForm';

/** Everybody who owns a part of the company, each with the fields of its legal representative. */
export function Shareholders({ form }: { form: StepFormState }) {
  const { t } = useTranslation(['kyc', 'common']);
  const { fields, count, add, remove } = form.shareholders;
  // Positions start at 0 and titles at 1, so the block at index 0 is called number 1.
  const titleOf = (index: number) => `${t('archive.stockholder')} ${index + 1}`;
  // Blocks are identified by position alone: the React key, the title, the removal and the value
  // keys must all use the same index. The index in shareholderKey keeps equal field names of two
  // shareholders apart.
  return (
    <View className="mb-5">
      {Array.from({ length: count }, (_, index) => (
        <View key={index}>
          <View className="mb-3 flex-row items-center justify-between border-b border-border-100 pb-2">
            <Text className="text-sm font-semibold text-text-950">{titleOf(index)}</Text>
            <Pressable
              role="button"
              aria-label={t('common:removeItem', { name: titleOf(index) })}
              hitSlop={12}
              onPress={() => remove(index)}
              className="active:opacity-70"
            >
              <Icon name="cha" size={20} className="text-text-500" />
            </Pressable>
          </View>
          {fields.map((item) => (
            <StepField
              key={item.field}
              form={form.access}
              item={item}
              {...inputAt(form, shareholderKey(index, item.field))}
              isShareholder
            />
          ))}
        </View>
      ))}
      <DebounceButton variant="outline" onPress={add}>
        <Icon name="plus" size={16} className="text-text-900" />
        <ButtonText>{t('archive.stockholderAdd')}</ButtonText>
      </DebounceButton>
    </View>
  );
}
