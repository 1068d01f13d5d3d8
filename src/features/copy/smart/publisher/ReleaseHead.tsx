import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import type { SmartCopySignal } from '@/core/api/smartCopySignalsApi';
import { formatDate } from '@/core/format/date';
import { withCode } from '@/core/format/money';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { OwnHead } from '../../pieces/detail/OwnHead';
import { PictureProfit } from '../../pieces/detail/PictureProfit';
import { useSignalNameTranslation } from '../../pieces/detail/useSignalNameTranslation';
import { getLevelText } from '../../pieces/vocabulary';

interface ReleaseHeadProps {
  /** Nothing until it has come. */
  signal?: SmartCopySignal;
  onOpenSignal: () => void;
}

/** What a published signal holds, what it costs followers, and who earns on them. */
export function ReleaseHead({ signal, onOpenSignal }: ReleaseHeadProps) {
  const { t } = useTranslation('qelRelease', { keyPrefix: 'releaseDetail.info' });
  const { displayName, ...translation } = useSignalNameTranslation(
    signal && {
      strategy_name: signal.pamm_name || signal.strategy_name || signal.name || signal.signal_name,
      name_trans: signal.name_trans || signal.strategy_name_trans,
      ai_trans_switch: signal.ai_trans_switch,
    },
    { forceShowWhenNamed: true },
  );
  const currency = signal?.currency_symbol ?? '';
  const money = (amount?: Numeric) =>
    signal ? withCode(formatCurrency(amount), currency) : formatCurrency(undefined);
  const ratesText = (rates: readonly { level: Numeric; value?: Numeric }[]) =>
    rates.map(({ level, value }) => `${getLevelText(level)} ${value ?? '-'}%`).join('；') || '-';

  return (
    <OwnHead
      picture={signal?.profile_photo}
      name={displayName}
      number={
        <Text className="text-xs text-text-label-white">
          {`ID ${signal?.id ?? '-'} ${formatDate(signal?.created_at)}`}
        </Text>
      }
      onOpenSignal={onOpenSignal}
      translation={translation}
      figures={[
        { label: t('signalCapital'), value: money(signal?.in_amount) },
        { label: t('followFunds'), value: money(signal?.total_copy_amount) },
        { label: t('followProfit'), value: money(signal?.copy_profit) },
        { label: t('minimumInvestment'), value: money(signal?.minimum_deposit) },
        {
          label: t('profitSharingRatio'),
          value: `${formatCurrency(signal?.performace_fee)} %`,
        },
        { label: t('shareProfit'), value: money(signal?.total_share_fee) },
        { label: t('inviteProfit'), value: money(signal?.total_invite_fee) },
        {
          label: t('shareRebate'),
          value: ratesText([
            { level: 1, value: signal?.share1_value },
            { level: 2, value: signal?.share2_value },
          ]),
        },
        { label: t('inviteRebate'), value: ratesText(signal?.invite_config ?? []) },
      ]}
      results={[
        {
          label: t('followCount'),
          value: signal
            ? `${signal.total_copy_count_ing ?? 0}/${signal.total_copy_count ?? 0}`
            : '-',
        },
        {
          label: t('signalProfit'),
          value: signal ? (
            <PictureProfit
              value={signal.strategy_profit}
              showPercentage={false}
              currency={currency}
            />
          ) : (
            '-'
          ),
        },
        { label: t('profitSharing'), value: money(signal?.total_performace_fee) },
      ]}
    />
  );
}
