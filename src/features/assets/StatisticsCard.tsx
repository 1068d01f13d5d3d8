import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { NoDataView } from '@/components/lists/NoDataView';
import { isAwaited, type Standing } from '@/components/lists/useLoaded';
import { Skeleton, SkeletonBlock } from '@/components/ui/Skeleton';
import { Card } from '@/components/widgets/Card';

export interface Figure {
  label: string;
  value: string;
}

interface StatisticsCardProps {
  title: string;
  /** Stands beside the title. */
  right?: ReactNode;
  /** Stands under the title. */
  filter?: ReactNode;
  /** Where the figures come from. */
  source: Standing;
  /** The figure that all others make up. */
  headline: ReactNode;
  /** Two figures beside each other. */
  columns: readonly [Figure, Figure];
  /** A further figure under them. */
  row?: Figure;
}

/** What came, went or was traded in a period. Its filters stay in reach while the figures load. */
export function StatisticsCard(props: StatisticsCardProps) {
  const { title, right, filter, source, headline, columns, row } = props;
  const isLoading = isAwaited(source);
  const isEmpty = source.data === undefined && !isLoading && source.status !== 'failed';
  return (
    <Card size="sm" className="gap-3">
      <View className="flex-row items-center justify-between gap-3">
        <Text className="shrink-0 text-sm font-semibold text-text-900">{title}</Text>
        {right}
      </View>
      {filter}
      {isLoading && <StatisticsSkeleton />}
      {isEmpty && <NoDataView className="py-6" />}
      {!isLoading && !isEmpty && (
        <>
          {headline}
          <View className="flex-row gap-3 rounded-lg bg-background-50 p-3">
            {columns.map(({ label, value }) => (
              <View key={label} className="flex-1 gap-1">
                <Text className="text-xs text-text-700">{label}</Text>
                <Text className="text-sm font-semibold text-text-900">{value}</Text>
              </View>
            ))}
          </View>
          {row && (
            <View className="flex-row flex-wrap justify-between gap-x-3 gap-y-1 rounded-lg bg-background-50 p-3">
              <Text className="text-xs text-text-700">{row.label}</Text>
              <Text className="text-sm font-semibold text-text-900">{row.value}</Text>
            </View>
          )}
        </>
      )}
    </Card>
  );
}

function StatisticsSkeleton() {
  const { t } = useTranslation();
  return (
    <View accessible role="progressbar" aria-label={t('loading')} style={{ height: 130 }}>
      <Skeleton className="gap-3">
        <SkeletonBlock className="h-7 w-1/2" />
        {[0, 1].map((line) => (
          <View key={line} className="flex-row gap-3 rounded-lg bg-background-50 p-3">
            <SkeletonBlock className="h-3 flex-1" />
            <SkeletonBlock className="h-3 flex-1" />
          </View>
        ))}
      </Skeleton>
    </View>
  );
}
