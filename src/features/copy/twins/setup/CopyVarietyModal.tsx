import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CheckboxItem } from '@/components/forms/CheckboxItem';
import { searchByLabel } from '@/components/forms/picker/options';
import { PickerSearch } from '@/components/forms/picker/PickerSearch';
import { NoDataView } from '@/components/lists/NoDataView';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Checkbox } from '@/components/widgets/Checkbox';

import { areSameNames } from './copyForm';

interface CopyVarietyModalProps {
  isOpen: boolean;
  onClose: () => void;
  offered: readonly string[];
  chosen: readonly string[];
  onChange: (symbols: string[]) => void;
}

/** Finds symbols by name. Each change counts at once. */
export function CopyVarietyModal({
  isOpen,
  onClose,
  offered,
  chosen,
  onChange,
}: CopyVarietyModalProps) {
  const { t } = useTranslation('originDetail', { keyPrefix: 'copyVariety' });
  const [text, setText] = useState('');
  const found = searchByLabel(
    offered.map((label) => ({ label, lable: label, value: label })),
    text,
  );
  const names = found.map(({ value }) => value);
  const hasFound = names.length > 0 && areSameNames(chosen, names);
  return (
    <CustomActionsheet isOpen={isOpen} onClose={onClose} title={t('title')} snapPoints={[80]}>
      <PickerSearch value={text} placeholder={t('search.placeholder')} onChangeText={setText} />
      <View className="flex-row items-center justify-between gap-2 py-3">
        <Checkbox checked={hasFound} onPress={() => onChange(hasFound ? [] : names)}>
          <Text className="text-xs text-text-900">{t('selectAll')}</Text>
        </Checkbox>
        <Text className="shrink text-xs text-text-700">
          {t('selectedCount', { count: chosen.length })}
        </Text>
      </View>
      {found.length > 0 ? (
        <CheckboxItem options={found} value={chosen} onChange={onChange} maxRows={10} />
      ) : (
        <NoDataView className="py-10" />
      )}
    </CustomActionsheet>
  );
}
