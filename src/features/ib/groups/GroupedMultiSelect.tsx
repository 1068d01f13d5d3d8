import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, View } from 'react-native';

import { RemovableTags } from '@/components/forms/picker/ChosenTags';
import { OptionRow } from '@/components/forms/picker/OptionRow';
import { toggleValue } from '@/components/forms/picker/options';
import { NoDataView } from '@/components/lists/NoDataView';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetFlatList } from '@/components/sheets/SheetScroll';
import { useOpening } from '@/components/sheets/useOpening';
import { Icon } from '@/components/theme/Icon';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';

import type { GroupedOption } from './memberGroups';

interface GroupedMultiSelectProps {
  options: readonly GroupedOption[];
  /** One tab each; without any, all options stand in one list. */
  exchangeNames: readonly string[];
  /** Of the chosen ones. */
  value: readonly string[];
  onChange: (value: string[]) => void;
  confirmText: string;
  isBusy: boolean;
  onConfirm: () => void;
}

/** Picks options that are grouped by trading server. */
export function GroupedMultiSelect({
  options,
  exchangeNames,
  value,
  onChange,
  confirmText,
  isBusy,
  onConfirm,
}: GroupedMultiSelectProps) {
  const { t } = useTranslation();
  const [tab, setTab] = useState(0);
  const review = useOpening();
  const chosen = options.filter((option) => value.includes(option.value));
  const shown = options.filter(
    ({ keyName }) => exchangeNames.length === 0 || keyName === exchangeNames[tab],
  );
  const toggle = (option: string) => onChange(toggleValue(value, option));
  const confirm = (
    <DebounceButton
      text={confirmText + (chosen.length > 0 ? `(${chosen.length})` : '')}
      loading={isBusy}
      onPress={onConfirm}
    />
  );
  const rows = (listed: readonly GroupedOption[]) => (
    <SheetFlatList
      data={listed}
      keyExtractor={({ value }) => value}
      renderItem={({ item }) => (
        <OptionRow
          role="checkbox"
          label={item.label}
          isChosen={value.includes(item.value)}
          disabled={isBusy}
          onPress={() => toggle(item.value)}
        />
      )}
      ListEmptyComponent={<NoDataView className="py-10" />}
      className="flex-1 rounded-lg border border-border-100"
    />
  );
  return (
    <View className="flex-1 gap-3">
      {chosen.length > 0 && (
        <View className="flex-row items-center gap-2">
          <View className="min-w-0 flex-1">
            <RemovableTags options={chosen} onRemove={({ value }) => toggle(String(value))} />
          </View>
          <Pressable
            role="button"
            aria-label={t('selected')}
            hitSlop={12}
            onPress={() => review.open()}
          >
            <Icon name="Arrow-Right" size={18} className="text-text-500 rtl:-scale-x-100" />
          </Pressable>
        </View>
      )}
      {exchangeNames.length > 0 && (
        <ScrollableTabBar
          tabs={exchangeNames.map((name) => ({ key: name, title: name }))}
          activeTab={tab}
          onTabChange={setTab}
          activeTitleClass="font-bold text-primary-950"
          isShowBottomLine={false}
        />
      )}
      {rows(shown)}
      {confirm}
      <CustomActionsheet
        isOpen={review.isOpen}
        onClose={review.close}
        title={t('selected')}
        snapPoints={[95]}
      >
        <View className="flex-1 gap-3 pt-3">
          {rows(chosen)}
          {confirm}
        </View>
      </CustomActionsheet>
    </View>
  );
}
