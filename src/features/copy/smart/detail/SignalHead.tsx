import { useTranslation } from 'react-i18next';

import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { SmartCopySignal } from '@/core/api/smartCopySignalsApi';
import { signValue } from '@/core/format/number';

import { ProductHead } from '../../pieces/detail/ProductHead';
import { useTranslated } from '../../pieces/detail/useTranslated';

/** What is not known yet, or could not be learnt. */
const UNKNOWN = '-';

export function SignalHead({ signal }: { signal?: SmartCopySignal }) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'stats' });
  const { translation, read } = useTranslated(signal);
  return (
    <ProductHead
      picture={signal?.profile_photo}
      name={read([signal?.name_trans], [signal?.pamm_name, signal?.name])}
      avatar={signal?.avatar}
      nickname={signal?.nickname ?? UNKNOWN}
      translation={translation}
      figures={[
        {
          label: t('returnRate'),
          value: signal ? (
            <ProfitRate
              value={signal.total_earning_rate}
              showPlusSign
              baseColor="text-text-label-white"
              className="text-sm font-semibold"
            />
          ) : (
            UNKNOWN
          ),
          explained: 1,
        },
        {
          label: t('maxDrawdown'),
          value: signal ? signValue(signal.max_drawdown) : UNKNOWN,
          explained: 2,
        },
        {
          label: t('performanceFee'),
          value: signal ? `${signal.performace_fee ?? 0}%` : UNKNOWN,
        },
      ]}
    />
  );
}
