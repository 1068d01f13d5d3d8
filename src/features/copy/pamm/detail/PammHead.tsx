import { useTranslation } from 'react-i18next';

import type { PammProduct } from '@/core/api/pammProductsApi';
import type { Numeric } from '@/core/trading/types';

import { ProductHead } from '../../pieces/detail/ProductHead';
import { useTranslated } from '../../pieces/detail/useTranslated';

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
      isKnown={product !== undefined}
      returnRate={{ label: t('yieldRate'), value: product?.total_earn_rate ?? 0 }}
      maxDrawdown={{ label: t('maxDrawdown'), value: product?.max_drawdown ?? 0 }}
      ownFigure={{ label: t('profitShare'), value: percentText(product?.performace_fee) }}
    />
  );
}
