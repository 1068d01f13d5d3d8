import { useTranslation } from 'react-i18next';

import type { SmartCopySubscription } from '@/core/api/smartCopyCopiesApi';
import { withCode } from '@/core/format/money';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { OwnHead } from '../../pieces/detail/OwnHead';
import { PictureProfit } from '../../pieces/detail/PictureProfit';

import { CopyNumber } from './MyCopyCard';

interface CopyHeadProps {
  copy: SmartCopySubscription;
  onOpenSignal: () => void;
}

/** What a copy has cost and brought. */
export function CopyHead({ copy, onOpenSignal }: CopyHeadProps) {
  const { t } = useTranslation('qelMyCopy');
  const { currency_symbol: currency = 'USD' } = copy;
  const money = (amount?: Numeric) =>
    amount === undefined ? '-' : withCode(formatCurrency(amount), currency);
  return (
    <OwnHead
      picture={copy.profile_photo}
      name={copy.strategy_name}
      number={<CopyNumber copy={copy} className="text-text-label-white" />}
      onOpenSignal={onOpenSignal}
      figures={[
        { label: t('investmentAmount'), value: money(copy.total_investment) },
        { label: t('totalProfitAndLoss'), value: money(copy.total_profit) },
        { label: t('profit'), value: money(copy.total_performace_fee) },
      ]}
      results={[
        { label: t('copyProfit'), value: money(copy.total_earned_fee) },
        {
          label: t('profitRate'),
          value:
            copy.earned_rate === undefined ? (
              '-'
            ) : (
              <PictureProfit value={copy.earned_rate} showPlusSign isFixed={false} />
            ),
        },
        { label: t('equity'), value: money(copy.equity_c) },
      ]}
    />
  );
}
