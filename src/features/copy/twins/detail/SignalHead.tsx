import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { CopySignalDetail } from '@/core/api/followSignalsApi';
import { signValue } from '@/core/format/number';

import { ProductHead } from '../../pieces/detail/ProductHead';
import { useTranslated } from '../../pieces/detail/useTranslated';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

interface SignalHeadProps {
  product: TwinProduct;
  detail?: CopySignalDetail;
}

/** What is not known yet, or could not be learnt. */
const UNKNOWN = '-';

export function SignalHead({ product, detail }: SignalHeadProps) {
  const t = useTwinText(product, 'detail');
  const { translation, read } = useTranslated(detail);
  return (
    <ProductHead
      picture={detail?.apply_image}
      name={read([detail?.name_trans], [detail?.pamm_name, detail?.signal_name, detail?.name])}
      avatar={detail?.avatar}
      nickname={read([detail?.nickname_trans], [detail?.nickname])}
      introduction={read([detail?.remark_trans], [detail?.remark])}
      translation={translation}
      figures={[
        {
          label: t('stats.returnRate'),
          value: detail ? (
            <ProfitRate
              value={detail.earning_rate}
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
          label: t('stats.maxDrawdown'),
          value: detail ? signValue(detail.max_drawdown) : UNKNOWN,
          explained: 2,
        },
        {
          label: t('stats.totalPnL'),
          value: detail ? String(detail.signal_profit_amount || '0.00') : UNKNOWN,
        },
      ]}
    />
  );
}
