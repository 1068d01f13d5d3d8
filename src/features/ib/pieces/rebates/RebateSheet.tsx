import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { useOpening } from '@/components/sheets/useOpening';
import type { CommissionLog } from '@/core/api/ibReportsApi';
import { readAmount } from '@/core/format/amount';
import { timestampToFullDateTime } from '@/core/format/date';
import { asSent } from '@/core/format/money';
import { orDash } from '@/core/format/orDash';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { DashedLink } from '../DashedLink';
import { DetailCard, DetailSheet } from '../DetailSheet';
import { RevealedEmail } from '../RevealedEmail';
import { TradeOrderSheet } from '../TradeOrderSheet';
import { tradeTime } from '../trades';

import { detailsTitleOf, rebateTypeOf, type RebateSource } from './sources';
import { volumePair } from './volumePair';

interface RebateSheetProps {
  isOpen: boolean;
  onClose: () => void;
  rebate: CommissionLog;
  source: RebateSource;
  /** False where the receiver's own rebates are on screen already. */
  leadsToReceiver?: boolean;
}

/** Shows a rebate in full: whose trade, who earns it, how it was reckoned. */
export function RebateSheet({
  isOpen,
  onClose,
  rebate,
  source,
  leadsToReceiver = true,
}: RebateSheetProps) {
  const { t } = useTranslation('ibReport');
  const { navigate } = useAppNavigation();
  const trade = useOpening();
  const buys = Number(rebate.cmd) === 0;
  const millions = rebate.usd_amount ? (readAmount(rebate.usd_amount)?.toFixed(4) ?? '--') : '0';
  const isTrading = source === '0';
  const { nickname, member_id } = rebate;

  const openReceiver = () => {
    onClose();
    navigate('commissionDetails', { member_id, activeFilter: source });
  };

  return (
    <>
      <DetailSheet title={t(detailsTitleOf(source))} isOpen={isOpen} onClose={onClose}>
        <DetailCard
          rows={[
            {
              title: t('commissionSubDetail.orderNo'),
              value: isTrading ? (
                <DashedLink text={orDash`${rebate.ticket}`} onPress={() => trade.open()} />
              ) : (
                rebate.ticket
              ),
            },
            { title: t('commissionSubDetail.commissionUserId'), value: rebate.from_id ?? '--' },
            {
              title: t('commissionSubDetail.commissionUserName'),
              value: rebate.comm_nickname || '--',
            },
            {
              title: t('commissionSubDetail.commissionUserEmail'),
              // Most addresses fit beside it then.
              titleClassName: 'max-w-[38%]',
              value: (
                <RevealedEmail
                  memberId={rebate.from_id}
                  email={rebate.email}
                  email_show={rebate.email_show}
                />
              ),
            },
            {
              title: t(
                `commissionSubDetail.${isTrading ? 'sourceMtAccount' : 'signalSourceMtAccount'}`,
              ),
              value: rebate.source_mt ?? '--',
            },
            { title: t('commissionSubDetail.receiveUserId'), value: member_id ?? '--' },
            {
              title: t('commissionSubDetail.receiveUserName'),
              value:
                leadsToReceiver && nickname ? (
                  <DashedLink text={nickname} onPress={openReceiver} />
                ) : (
                  nickname || '--'
                ),
            },
          ]}
        />
        <DetailCard
          rows={[
            {
              title: t('commissionSubDetail.tradeType'),
              value: t(buys ? 'tradeReport.trade.buy' : 'tradeReport.trade.sell'),
              valueClassName: buys ? 'text-sm text-success-500' : 'text-sm text-error-500',
            },
            {
              title: t('commissionSubDetail.tradeVolume'),
              value: volumePair(t, asSent(rebate.volume), millions),
            },
            { title: t('commissionSubDetail.symbolCategory'), value: rebate.symbol_type || '--' },
            { title: t('commissionSubDetail.symbol'), value: rebate.symbol || '--' },
            { title: t('commissionSubDetail.openPrice'), value: rebate.open_price || '--' },
            { title: t('commissionSubDetail.closePrice'), value: rebate.close_price || '--' },
            { title: t('commissionSubDetail.openTime'), value: tradeTime(rebate.open_time) },
            { title: t('commissionSubDetail.closeTime'), value: tradeTime(rebate.close_time) },
          ]}
        />
        <DetailCard
          rows={[
            {
              title: t('commissionSubDetail.commissionTime'),
              value: rebate.commission_time
                ? timestampToFullDateTime(rebate.commission_time)
                : '--',
            },
            {
              title: t('commissionSubDetail.commissionInfo'),
              value: t(rebateTypeOf(rebate.commission_patterm)),
              valueClassName: 'text-sm text-primary-500',
            },
            {
              title: t('commissionSubDetail.commissionAmount'),
              value: (rebate.amount ?? '') === '' ? '--' : `${rebate.amount} USD`,
            },
            { title: t('commissionSubDetail.formula'), value: rebate.formula },
          ]}
        />
        <DetailCard>
          <Text className="text-sm text-text-700">{t('commissionSubDetail.remark')}</Text>
          <Text className="text-sm text-text-900">{rebate.memo || '--'}</Text>
        </DetailCard>
      </DetailSheet>
      {trade.key > 0 && (
        <TradeOrderSheet
          key={trade.key}
          isOpen={trade.isOpen}
          onClose={trade.close}
          ticket={rebate.ticket}
          server={rebate.server_id}
        />
      )}
    </>
  );
}
