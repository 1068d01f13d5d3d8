/*
 * Edits two lists of rules that pair a name on the signal's side with one on the account's: by
 * suffix or by exact symbol. `MatchRuleSection` picks the list to show and prepares the options;
 * `RuleTable` draws either one. The table is given each list twice: `rules` as the form stores it
 * and `shown` as `rulesFor` adapts it to the account. Rows are matched between the two by index,
 * so both must have the same length and order.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import type { PickerOption } from '@/components/forms/picker/options';
import { Select } from '@/components/forms/Select';
import { SegmentedControl } from '@/components/ui/SegmentedControl';
import { GlyphButton } from '@/components/widgets/GlyphButton';

import type { CopyForm } from './copyForm';
import {
  choicesFor,
  EMPTY_RULE,
  NO_SUFFIX,
  rulesFor,
  sourceSuffixes,
  type MatchRule,
  type RuleSide,
} from './matchRules';
import { SetupSection } from './SetupSection';

/**
 * Segment indexes are translated through this array, so its order is the order of the tabs.
 */
const KINDS = ['suffix', 'exact'] as const;

const toOptions = (names: readonly string[]): PickerOption[] =>
  names.map((name) => ({ label: name, value: name }));

interface MatchRuleSectionProps {
  form: Pick<CopyForm, 'suffixRules' | 'exactRules'>;
  onChange: (part: Partial<CopyForm>) => void;
  /** The symbols that are copied. */
  symbols: readonly string[];
  /** Of the account that copies; missing while they are not known. */
  suffixes: readonly string[] | undefined;
  /**
   * Offered as targets of exact rules, and also passed to `rulesFor` for both tables.
   */
  accountSymbols: readonly string[];
  /** What "no suffix" is called among the account's. */
  noSuffix: string;
  disabled: boolean;
}

/** How the signal's symbols are found on an account that names them otherwise. */
export function MatchRuleSection({
  form,
  onChange,
  symbols,
  suffixes,
  accountSymbols,
  noSuffix,
  disabled,
}: MatchRuleSectionProps) {
  const { t } = useTranslation('originDetail', { keyPrefix: 'matchRule' });
  // Decides just which table is visible. The rules of the other kind stay in the form and are
  // there again after switching back.
  const [kind, setKind] = useState<(typeof KINDS)[number]>('suffix');
  // Takes the label first and returns a function for the options, so that each side can give the
  // same value its own wording. Only the label changes; a rule still stores `NO_SUFFIX`, whatever
  // the language.
  const named = (label: string) => (options: PickerOption[]) =>
    options.map((option) => (option.value === NO_SUFFIX ? { ...option, label } : option));
  return (
    <SetupSection title={t('title')}>
      <SegmentedControl
        values={KINDS.map((name) => t(`tabs.${name}`))}
        selectedIndex={KINDS.indexOf(kind)}
        onChange={(index) => setKind(KINDS[index]!)}
        className="mb-3"
      />
      {kind === 'suffix' ? (
        <RuleTable
          rules={form.suffixRules}
          shown={rulesFor(form.suffixRules, symbols, accountSymbols)}
          onChange={(suffixRules) => onChange({ suffixRules })}
          disabled={disabled}
          sides={{
            source: {
              header: t('suffixMatch.headers.signalSuffix'),
              title: t('suffixMatch.select.title'),
              offered: toOptions(sourceSuffixes(symbols)),
              name: named(t('noSuffix')),
            },
            target: {
              header: t('suffixMatch.headers.followSuffix'),
              title: t('suffixMatch.select.title'),
              offered: toOptions(suffixes ? [...suffixes, NO_SUFFIX] : []),
              name: named(noSuffix),
            },
          }}
          placeholder={t('suffixMatch.select.placeholder')}
          searchPlaceholder={t('suffixMatch.select.searchPlaceholder')}
        />
      ) : (
        <RuleTable
          rules={form.exactRules}
          shown={rulesFor(form.exactRules, symbols, accountSymbols)}
          onChange={(exactRules) => onChange({ exactRules })}
          disabled={disabled}
          sides={{
            source: {
              header: t('exactMatch.headers.signalSymbol'),
              title: t('exactMatch.select.signalTitle'),
              offered: toOptions(symbols),
            },
            target: {
              header: t('exactMatch.headers.followSymbol'),
              title: t('exactMatch.select.followTitle'),
              offered: toOptions(accountSymbols),
            },
          }}
          placeholder={t('exactMatch.select.placeholder')}
          searchPlaceholder={t('exactMatch.select.searchPlaceholder')}
        />
      )}
    </SetupSection>
  );
}

interface Side {
  header: string;
  title: string;
  /**
   * The account's suffix column is empty while its suffixes are missing, without even `NO_SUFFIX`.
   * Once they are known, that option comes last.
   */
  offered: readonly PickerOption[];
  /** Gives some options a name that differs from their value. */
  name?: (options: PickerOption[]) => PickerOption[];
}

interface RuleTableProps {
  /**
   * Adding and deleting work on this list, so the untouched rows keep what is stored and not what
   * is shown.
   */
  rules: readonly MatchRule[];
  /** The same as they hold for the account. */
  shown: readonly MatchRule[];
  onChange: (rules: MatchRule[]) => void;
  sides: Record<RuleSide, Side>;
  disabled: boolean;
  placeholder: string;
  searchPlaceholder: string;
}

/**
 * Headers and selects both run through this array, which keeps each header above its own column.
 */
const SIDES = ['source', 'target'] as const;

/**
 * Rows have no identity but their index, so adding appends at the end and deleting filters by
 * position. The delete button appears from two rules on, which keeps the last row from being
 * removed; a spacer takes its place so that the columns stay aligned.
 */
function RuleTable({
  rules,
  shown,
  onChange,
  sides,
  disabled,
  placeholder,
  searchPlaceholder,
}: RuleTableProps) {
  const { t } = useTranslation();
  // Stores one side of one row. The index comes from mapping over `shown`, so the row is there.
  function choose(chosen: number, side: RuleSide, name: string): void {
    // Starts from the row as shown, so the other side is saved as the member sees it. Choosing the
    // source of row 1 thus keeps the target displayed in row 1, even if the stored rule differs.
    const changed = { ...shown[chosen]!, [side]: name };
    // Whoever chooses a target does so for this very account.
    if (side === 'target') changed.isCarried = false;
    // Just the edited row is swapped. Mapping over `shown` instead would write the adapted form of
    // every other row into the form as well.
    onChange(rules.map((rule, index) => (index === chosen ? changed : rule)));
  }
  return (
    <View className="gap-2">
      <View className="flex-row items-center gap-2">
        <GlyphButton
          glyph="copyAdd"
          label={t('add')}
          onPress={() => onChange([...rules, EMPTY_RULE])}
        />
        {SIDES.map((side) => (
          <Text key={side} className="flex-1 text-xs text-text-700">
            {sides[side].header}
          </Text>
        ))}
      </View>
      {shown.map((rule, index) => (
        <View key={index} className="flex-row items-center gap-2">
          {rules.length > 1 ? (
            <GlyphButton
              glyph="delete"
              label={t('delete')}
              onPress={() => onChange(rules.filter((_, other) => other !== index))}
            />
          ) : (
            <View className="w-9" />
          )}
          {SIDES.map((side) => {
            // Exact rules need no renaming, so `name` falls back to returning the options
            // unchanged. Renaming comes after `choicesFor`, which therefore works on the original
            // options. It gets all the shown rows along with this row's index and side. An empty
            // side is passed to the select as null, meaning nothing is chosen.
            const { title, offered, name = (options) => options } = sides[side];
            return (
              <Select
                key={side}
                className="flex-1"
                triggerClassName="gap-1 px-2"
                triggerTextClassName="text-xs"
                title={title}
                placeholder={placeholder}
                searchPlaceholder={searchPlaceholder}
                showSearch
                snapPoints={[80]}
                disabled={disabled}
                options={name(choicesFor(offered, shown, index, side))}
                value={rule[side] || null}
                onChange={({ value }) => choose(index, side, String(value))}
              />
            );
          })}
        </View>
      ))}
    </View>
  );
}
