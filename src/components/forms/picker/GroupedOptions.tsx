import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, View } from 'react-native';

import { NoDataView } from '@/components/lists/NoDataView';
import { SheetFlatList } from '@/components/sheets/SheetScroll';
import { useOpening } from '@/components/sheets/useOpening';
import { GlyphButton } from '@/components/widgets/GlyphButton';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';

import { ChosenOptionsSheet } from './ChosenOptionsSheet';
import { withServerNames, type GroupedOption } from './groupedOption';
import { OptionItem } from './OptionItem';
import type { OptionLook } from './pickerProps';
import { Tag } from './Tag';

interface GroupedOptionsProps extends OptionLook<GroupedOption> {
  options: readonly GroupedOption[];
  /** One tab each; without any, all options stand in one list. */
  exchangeNameList: readonly string[];
  values: readonly string[];
  onToggle: (option: GroupedOption) => void;
  /** Ends the choice from where a long one is gone over; the list has it only if it `isConfirmed`. */
  confirm: ReactNode;
  isConfirmed: boolean;
}

/** The options of one trading server at a time, below what has been chosen from all of them. */
export function GroupedOptions({
  options,
  exchangeNameList,
  values,
  onToggle,
  confirm,
  isConfirmed,
  ...look
}: GroupedOptionsProps) {
  const { t } = useTranslation();
  const [wantedName, setWantedName] = useState<string>();
  const review = useOpening();
  const tab = Math.max(0, exchangeNameList.indexOf(wantedName ?? ''));
  const chosen = withServerNames(options).filter(({ value }) => values.includes(value));
  const shown = options.filter(
    ({ keyName }) => exchangeNameList.length === 0 || keyName === exchangeNameList[tab],
  );
  return (
    <View className="flex-1 gap-3">
      {chosen.length > 0 && (
        <View className="flex-row items-center">
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            className="flex-1"
            contentContainerClassName="items-center gap-2"
          >
            {chosen.map((option) => (
              <Tag
                key={option.value}
                label={option.label}
                onRemove={option.disabled ? undefined : () => onToggle(option)}
                className="max-w-[200px]"
              />
            ))}
          </ScrollView>
          <GlyphButton
            glyph="Arrow-Right"
            size={16}
            label={t('selected')}
            onPress={() => review.open()}
            className="rtl:-scale-x-100"
          />
        </View>
      )}
      {exchangeNameList.length > 0 && (
        <ScrollableTabBar
          tabs={exchangeNameList.map((name) => ({ key: name, title: name }))}
          activeTab={tab}
          onTabChange={(index) => setWantedName(exchangeNameList[index])}
          tabWidth="snug"
          activeTitleClass="font-bold text-primary-950"
          isShowBottomLine={false}
        />
      )}
      <SheetFlatList
        data={shown}
        keyExtractor={({ value }) => value}
        renderItem={({ item }) => (
          <OptionItem
            option={item}
            isChosen={values.includes(item.value)}
            role="checkbox"
            onChoose={onToggle}
            unchosenGlyph="radio"
            {...look}
          />
        )}
        ListEmptyComponent={<NoDataView className="py-10" />}
        className="flex-1 rounded-lg border border-border-100"
      />
      {isConfirmed && confirm}
      <ChosenOptionsSheet
        isOpen={review.isOpen}
        onClose={review.close}
        options={chosen}
        onRemove={onToggle}
      >
        {confirm}
      </ChosenOptionsSheet>
    </View>
  );
}
