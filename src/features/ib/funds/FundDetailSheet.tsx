import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { MemoRemarkContent } from '@/components/media/MemoRemarkContent';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { IbFundRecord } from '@/core/api/ibFundsApi';
import { timestampToFullDateTime } from '@/core/format/date';
import type { Numeric } from '@/core/trading/types';

import { DetailCard, DetailSheet } from '../pieces/DetailSheet';

import type { FundKind } from './fundKinds';
import { FundSummary } from './FundSummary';

/** A moment as the server writes it, or else by the phone's clock. */
const momentOf = (text: string | undefined, time: Numeric | undefined): string =>
  text || (time ? timestampToFullDateTime(time) : '--');

interface FundDetailSheetProps {
  isOpen: boolean;
  onClose: () => void;
  kind: FundKind;
  record: IbFundRecord;
}

export function FundDetailSheet({ isOpen, onClose, kind, record }: FundDetailSheetProps) {
  const { t } = useTranslation('ibFunds');
  const status = kind.statuses.find(({ value }) => Number(value) === Number(record.status));
  const isBonus = kind.key === 'giftDetails';

  const order = { title: t('labels.orderNo'), value: kind.orderOf(record) ?? '--' };
  const state = {
    title: t('labels.status'),
    value: status && (
      <StatusBadge look="plain" tone={status.tone} glyph={status.glyph} text={t(status.text)} />
    ),
  };
  const applied = {
    title: t('labels.applyTime'),
    value: momentOf(record.apply_date, record.apply_time),
  };
  const paid = { title: t('labels.payTime'), value: momentOf(record.pay_date, record.pay_time) };
  const reviewed = {
    title: t('labels.reviewTime'),
    value: momentOf(record.visit_date, record.visit_time),
  };
  const rule = { title: t('gift.rule'), value: record.rule || '--' };
  const rows = {
    depositDetails: [order, state, applied, paid, reviewed],
    withdrawaDetails: [order, state, applied, reviewed],
    giftDetails: [order, rule, state, applied, reviewed],
  };

  return (
    <DetailSheet title={t(kind.title)} isOpen={isOpen} onClose={onClose} percent={60}>
      <DetailCard>
        <FundSummary
          kind={kind}
          record={record}
          below={isBonus && `${t('labels.mtAccount')}: ${record.loginid || '--'}`}
        />
      </DetailCard>
      <DetailCard rows={rows[kind.key]} />
      {kind.key === 'withdrawaDetails' && (
        <DetailCard>
          <View className="gap-1">
            <Text className="text-sm text-text-700">{t('labels.memo')}:</Text>
            <MemoRemarkContent
              memo={record.memo}
              textClassName="text-[15px] text-text-900"
              htmlFontSize={15}
              htmlLineHeight={21}
            />
          </View>
        </DetailCard>
      )}
    </DetailSheet>
  );
}
