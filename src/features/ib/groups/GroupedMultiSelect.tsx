/*
 * Lets the user tick options in a list, split into tabs by server when there are names for them.
 * The chosen values belong to the caller: a press on a row, on a tag or in the review sheet goes
 * through one toggle and comes back as a new value. Tags, count and review cover the choices of
 * all tabs, while the list shows the open one. The same confirm button stands under the list and
 * in the review sheet.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, View } from 'react-native';

import { OptionRow } from '@/components/forms/picker/OptionRow';
import { toggleValue, type PickerOption } from '@/components/forms/picker/options';
import { Tag } from '@/components/forms/picker/Tag';
import { NoDataView } from '@/components/lists/NoDataView';
import { SheetFlatList } from '@/components/sheets/SheetScroll';
import { useOpening } from '@/components/sheets/useOpening';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { GlyphButton } from '@/components/widgets/GlyphButton';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';

import { ChosenOptionsSheet } from './ChosenOptionsSheet';
import { withServerNames, type GroupedOption } from './memberGroups';

/**
 * The caller owns the selection and the saving; the only state kept here is the open tab and
 * whether the review is open.
 */
interface GroupedMultiSelectProps {
  options: readonly GroupedOption[];
  /** One tab each; without any, all options stand in one list. */
  exchangeNames: readonly string[];
  /** Of the chosen ones. */
  value: readonly string[];
  /**
   * Receives the whole new selection, not just the option that was pressed.
   */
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
  // An index into exchangeNames, so it goes by their order and not by name.
  const [tab, setTab] = useState(0);
  const review = useOpening();
  // Goes through the options and not through value, so the tags follow the order of the options
  // rather than that of picking. A value without an option gets no tag and isn't counted: with
  // options a and b, a value of a and x counts 1. The names are added here because tags of several
  // servers stand side by side.
  const chosen = withServerNames(options).filter((option) => value.includes(option.value));
  // With the names A and B, tab 1 leaves the options whose keyName is B; without names the first
  // test lets every option through.
  const shown = options.filter(
    ({ keyName }) => exchangeNames.length === 0 || keyName === exchangeNames[tab],
  );
  // The rows are disabled while busy, but the tags and the review sheet aren't, so the check here
  // is what keeps the selection still during a save.
  const toggle = (option: PickerOption) => {
    if (!isBusy) onChange(toggleValue(value, String(option.value)));
  };
  // One element used in two places, so text and spinner agree in both. Three chosen options add
  // "(3)" to the text, none adds nothing.
  const confirm = (
    <DebounceButton
      text={confirmText + (chosen.length > 0 ? `(${chosen.length})` : '')}
      loading={isBusy}
      onPress={onConfirm}
    />
  );
  return (
    <View className="flex-1 gap-3">
      {chosen.length > 0 && (
        <View className="flex-row items-center">
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            className="flex-1"
            contentContainerClassName="items-center gap-2"
          >
            {chosen.map((option) => (
              <Tag
                key={option.value}
                label={option.label}
                onRemove={() => toggle(option)}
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
      {exchangeNames.length > 0 && (
        <ScrollableTabBar
          tabs={exchangeNames.map((name) => ({ key: name, title: name }))}
          activeTab={tab}
          onTabChange={setTab}
          tabWidth="snug"
          activeTitleClass="font-bold text-primary-950"
          isShowBottomLine={false}
        />
      )}
      <SheetFlatList
        data={shown}
        keyExtractor={({ value }) => value}
        renderItem={({ item }) => (
          <OptionRow
            role="checkbox"
            label={item.label}
            isChosen={value.includes(item.value)}
            disabled={isBusy}
            onPress={() => toggle(item)}
          />
        )}
        ListEmptyComponent={<NoDataView className="py-10" />}
        className="flex-1 rounded-lg border border-border-100"
      />
      {confirm}
      <ChosenOptionsSheet
        isOpen={review.isOpen}
        onClose={review.close}
        options={chosen}
        onRemove={toggle}
      >
        {confirm}
      </ChosenOptionsSheet>
    </View>
  );
}
