import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { usePagedList } from '@/components/lists/usePagedList';
import { Card } from '@/components/widgets/Card';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import {
  getQelCopyMyFollowers,
  type SmartCopyFollowerRecord,
  type SmartCopySignal,
} from '@/core/api/smartCopySignalsApi';
import { withCode } from '@/core/format/money';
import { formatCurrency } from '@/core/format/number';

import { DetailList, type TabContent } from '../../pieces/detail/DetailList';
import { Figures } from '../../pieces/Figures';

type Follower = Pick<SmartCopyFollowerRecord, 'id' | 'total_investment' | 'total_profit'>;

interface FollowersTabOptions {
  signal: Pick<SmartCopySignal, 'uuid' | 'currency_symbol'>;
  /** Loads nothing before. */
  isShown: boolean;
}

/** What others have put into a signal and won. Who they are is nobody's business. */
export function useFollowersTab({ signal, isShown }: FollowersTabOptions): TabContent {
  const { uuid, currency_symbol = '-' } = signal;
  const list = usePagedList({
    query: isShown ? { uuid } : null,
    async load({ uuid }, { page, pageSize }) {
      const { data } = await getQelCopyMyFollowers({ uuid, page, page_size: pageSize });
      return { rows: data.list satisfies Follower[] };
    },
    idOf: ({ id }: Follower) => id,
  });
  const tab: TabContent = (frame) => (
    <DetailList
      frame={frame}
      list={list}
      header={<View className="h-3" />}
      renderItem={(follower) => <FollowerCard follower={follower} currency={currency_symbol} />}
    />
  );
  return tab;
}

function FollowerCard({ follower, currency }: { follower: Follower; currency: string }) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'followerList.labels' });
  return (
    <Card className="mx-3 mb-3 gap-3">
      <View aria-hidden className="flex-row items-center gap-2">
        <View className="size-6 rounded-full bg-background-200" />
        <View className="h-4 w-16 rounded-full bg-background-100" />
      </View>
      <Figures
        figures={[
          {
            label: t('investmentAmount'),
            value: withCode(formatCurrency(follower.total_investment ?? 0), currency),
          },
          {
            label: t('profitLoss'),
            value: (
              <ProfitRate
                value={follower.total_profit}
                showPlusSign
                showPercentage={false}
                currency={currency}
                className="text-sm font-medium"
              />
            ),
          },
        ]}
      />
    </Card>
  );
}
