import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { SearchField } from '@/components/forms/SearchField';
import { Select } from '@/components/forms/Select';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';

import { STATUS_TABS, type StatusTab } from './downloadTasks';

interface TaskFiltersProps {
  filters: { activeStatusTab: StatusTab; moduleName: string };
  modules: { value: string; label: string }[];
  setTab: (tab: StatusTab) => void;
  setModule: (module: string) => void;
  setKeyword: (keyword: string) => void;
  /** Hears of each press on a tab or a module. */
  onNarrowed: () => void;
}

/** The tabs and the choice of reports, or in their place the search by file name. */
export function TaskFilters({ setKeyword, ...props }: TaskFiltersProps) {
  const [isSearching, setSearching] = useState(false);
  const leave = () => {
    setSearching(false);
    setKeyword('');
  };
  return (
    <View className="bg-background-0">
      {isSearching ? (
        <FileSearch onSearch={setKeyword} onCancel={leave} />
      ) : (
        <Choices {...props} onSearch={() => setSearching(true)} />
      )}
    </View>
  );
}

function FileSearch(props: { onSearch: (keyword: string) => void; onCancel: () => void }) {
  const { t } = useTranslation(['ibMine', 'common']);
  const [text, setText] = useState('');
  return (
    <View className="flex-row items-center gap-3 p-3">
      <View className="flex-1">
        <SearchField
          text={text}
          placeholder={t('downloadCenterPage.searchPlaceholder')}
          onChange={setText}
          onSearch={(next = text) => props.onSearch(next.trim())}
        />
      </View>
      <Button variant="link" onPress={props.onCancel}>
        <ButtonText>{t('common:cancel')}</ButtonText>
      </Button>
    </View>
  );
}

type ChoicesProps = Omit<TaskFiltersProps, 'setKeyword'> & { onSearch: () => void };

function Choices({ filters, modules, setTab, setModule, onNarrowed, onSearch }: ChoicesProps) {
  const { t } = useTranslation('ibMine', { keyPrefix: 'downloadCenterPage' });
  const options = [{ value: '', label: t('moduleFilterAll') }, ...modules];
  const chosen = options.find(({ value }) => value === filters.moduleName);
  return (
    <>
      <ScrollableTabBar
        tabs={STATUS_TABS.map((tab) => ({ key: tab, title: t(`tabs.${tab}`) }))}
        activeTab={STATUS_TABS.indexOf(filters.activeStatusTab)}
        onTabChange={(index) => {
          setTab(STATUS_TABS[index]!);
          onNarrowed();
        }}
        tabWidth="equal"
        rightSlot={
          <Pressable
            role="button"
            aria-label={t('searchPlaceholder')}
            onPress={onSearch}
            className="size-11 items-center justify-center active:opacity-60"
          >
            <Icon name="Search" size={20} className="text-text-900" />
          </Pressable>
        }
      />
      <Select
        title={t('moduleFilterTitle')}
        options={options}
        value={filters.moduleName}
        onChange={({ value }) => {
          setModule(value);
          onNarrowed();
        }}
      >
        <View className="min-h-11 flex-row items-center gap-1 px-3">
          <Text className="shrink text-sm text-text-900">{chosen?.label}</Text>
          <Icon name="triangle" size={12} className="text-text-700" />
        </View>
      </Select>
    </>
  );
}
