import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { OptionSheet } from '@/components/forms/picker/OptionSheet';
import type { CustomActionsheetRef } from '@/components/sheets/CustomActionsheet';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

import type { MaterialFilter } from './materialKinds';
import type { useMaterials } from './useMaterials';

const ALL = { activitys: 'allActivities', sizes: 'allSizes', langs: 'allLanguages' } as const;

type MaterialFiltersProps = Pick<
  ReturnType<typeof useMaterials>,
  'kind' | 'chosen' | 'choose' | 'options'
>;

/** The filters of one kind of materials. The one that was opened last stands out. */
export function MaterialFilters({ kind, chosen, choose, options }: MaterialFiltersProps) {
  const { t } = useTranslation('minePublicize');
  const sheet = useRef<CustomActionsheetRef>(null);
  const [opened, setOpened] = useState(0);
  const { filters } = kind;
  const filter = filters[opened] ?? filters[0]!;
  const labelOf = (filter: MaterialFilter) => chosen[filter]?.label ?? t(ALL[filter]);

  const offered = options.data?.[filter] ?? [];
  const choices = offered.length > 0 ? [undefined, ...offered] : [];

  return (
    <View className="flex-row justify-between gap-3 bg-background-0 px-3">
      {filters.map((filter, index) => {
        const colour = index === opened ? 'text-primary-950' : 'text-text-500';
        return (
          <Pressable
            key={filter}
            role="button"
            onPress={() => {
              setOpened(index);
              sheet.current?.open();
            }}
            className="h-11 shrink flex-row items-center gap-1 active:opacity-70"
          >
            <Text numberOfLines={2} className={cn('shrink text-sm leading-4.5', colour)}>
              {labelOf(filter)}
            </Text>
            <Icon name="triangle" size={8} className={colour} />
          </Pressable>
        );
      })}
      <OptionSheet
        ref={sheet}
        title={labelOf(filter)}
        source={options}
        role="radio"
        options={choices.map((option) => ({
          key: String(option?.value ?? ''),
          label: option?.label ?? t(ALL[filter]),
          isChosen: option?.value === chosen[filter]?.value,
          choose() {
            choose(filter, option);
            sheet.current?.close();
          },
        }))}
      />
    </View>
  );
}
