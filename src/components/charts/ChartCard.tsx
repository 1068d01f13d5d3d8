import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { isAwaited, type Loaded, type Standing } from '@/components/lists/useLoaded';
import { Spinner } from '@/components/ui/Spinner';
import { Card } from '@/components/widgets/Card';

interface ChartCardProps {
  title?: string;
  /** Stands beside the title, or alone in its row. */
  right?: ReactNode;
  source: Standing & Pick<Loaded<unknown>, 'reload'>;
  isEmpty: boolean;
  /** The chart. */
  children: ReactNode;
}

/** A chart, or what there is to say while there is none. */
export function ChartCard({ title, right, source, isEmpty, children }: ChartCardProps) {
  const { data, status, reload } = source;
  const hasFailed = data === undefined && status === 'failed';
  return (
    <Card size="sm" className="gap-3 overflow-hidden">
      {/* Some charts reach up behind it with their empty edge. */}
      <View className="z-10 flex-row flex-wrap items-center gap-x-3 gap-y-2">
        {title && <Text className="shrink text-sm font-semibold text-text-900">{title}</Text>}
        {right}
      </View>
      {isEmpty ? (
        <View className="items-center justify-center" style={{ height: 300 }}>
          {hasFailed && <LoadFailedView onRetry={reload} />}
          {isAwaited(source) && <Spinner />}
          {!hasFailed && !isAwaited(source) && <NoDataView />}
        </View>
      ) : (
        children
      )}
    </Card>
  );
}
