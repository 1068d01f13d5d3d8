import { useTranslation } from 'react-i18next';

import { StatusBadge } from '@/components/widgets/StatusBadge';
import { getQelCopyStore, type SmartCopySort } from '@/core/api/smartCopySignalsApi';
import { formatCurrency } from '@/core/format/number';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { Followers } from '../pieces/square/Followers';
import { SignalList } from '../pieces/square/SignalList';
import { TradingInvestorItem } from '../pieces/square/TradingInvestorItem';

const SORTS = {
  highYield: 'earning_desc',
  recommendedSignal: 'recommend',
  recentView: 'view',
  lowRetreat: 'drawdown_asc',
  mostCopied: 'followers_desc',
  all: '',
} as const satisfies Record<string, SmartCopySort>;

/** The signals of the app's own platform. */
export function SmartSignalList({ tradeAllowed = true }: { tradeAllowed?: boolean }) {
  const { t } = useTranslation('qelSignalSquare');
  const { goToSignalDetail } = useAppNavigation();
  return (
    <SignalList
      tabs={(Object.keys(SORTS) as (keyof typeof SORTS)[]).map((key) => ({
        key,
        title: t(key),
        sort: { sort: SORTS[key] },
      }))}
      load={getQelCopyStore}
      idOf={({ uuid }) => uuid}
      endThreshold={0.5}
      renderItem={(signal, { key }) => (
        <TradingInvestorItem
          item={signal}
          onPress={(uuid) => goToSignalDetail(uuid)}
          action={t('copy')}
          actionDisabled={!tradeAllowed}
          titleSlot={
            key === 'all' &&
            Number(signal.is_recommend) === 1 && (
              <StatusBadge text={t('recommended')} tone="success" />
            )
          }
          subtitle={<Followers {...signal} count={signal.total_copy_count ?? 0} />}
          footerItems={[
            { label: t('profitRatio'), value: `${signal.performace_fee ?? 0}%` },
            {
              label: t('minimumInvestment'),
              value: `${formatCurrency(signal.minimum_deposit ?? 0)} ${signal.currency_symbol ?? ''}`,
            },
          ]}
        />
      )}
    />
  );
}
