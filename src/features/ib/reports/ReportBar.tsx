import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { GlyphButton } from '@/components/widgets/GlyphButton';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';

interface ReportBarProps<Key extends string> {
  /** What the report can be about. */
  parts: readonly { key: Key; title: string }[];
  part: Key;
  onPart: (part: Key) => void;
  onFilter: () => void;
}

/** Stands above each report: its parts, and the way to its filters. */
export function ReportBar<Key extends string>({
  parts,
  part,
  onPart,
  onFilter,
}: ReportBarProps<Key>) {
  const { t } = useTranslation('ibReport');
  return (
    <View className="bg-background-0 px-1">
      <ScrollableTabBar
        tabs={parts}
        activeTab={parts.findIndex(({ key }) => key === part)}
        onTabChange={(index) => onPart(parts[index]!.key)}
        isShowDivider={false}
        tabTextStyles="text-sm"
        rightSlot={
          <GlyphButton
            glyph="filter"
            size={18}
            label={t('directFilter.title')}
            onPress={onFilter}
          />
        }
      />
    </View>
  );
}
