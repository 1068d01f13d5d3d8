import { useTranslation } from 'react-i18next';

import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { PammProduct } from '@/core/api/pammProductsApi';
import { signValue } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { ProductHead } from '../../pieces/detail/ProductHead';
import { useTranslated } from '../../pieces/detail/useTranslated';

/** What is not known yet, or could not be learnt. */
const UNKNOWN = '-';

export const percentText = (rate: Numeric = 0): string => `${(Number(rate) || 0).toFixed(2)}%`;

/** The product, its manager and what it has brought. */
export function PammHead({ product }: { product?: PammProduct }) {
  const { t } = useTranslation('pamm', { keyPrefix: 'pammDetail.labels' });
  const { translation, read } = useTranslated(product);
  return (
    <ProductHead
      picture={product?.profile_photo}
      name={read([product?.name_trans], [product?.pamm_name, product?.name])}
      avatar={product?.avatar}
      nickname={read([product?.nickname_trans], [product?.nickname])}
      introduction={read([product?.remark_trans], [product?.remark])}
      translation={translation}
      figures={[
        {
          label: t('yieldRate'),
          value: product ? (
            <ProfitRate
              value={product.total_earn_rate}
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
          value: product ? signValue(product.max_drawdown) : UNKNOWN,
          explained: 2,
        },
        {
          label: t('profitShare'),
          value: product ? percentText(product.performace_fee) : UNKNOWN,
        },
      ]}
    />
  );
}
