import type { CopySignalDetail } from '@/core/api/followSignalsApi';
import { withCode } from '@/core/format/money';

import { ProductHead } from '../../pieces/detail/ProductHead';
import { useTranslated } from '../../pieces/detail/useTranslated';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

interface TwinHeadProps {
  product: TwinProduct;
  detail?: CopySignalDetail;
}

export function TwinHead({ product, detail }: TwinHeadProps) {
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
      isKnown={detail !== undefined}
      returnRate={{ label: t('stats.returnRate'), value: detail?.earning_rate ?? 0 }}
      maxDrawdown={{ label: t('stats.maxDrawdown'), value: detail?.max_drawdown ?? 0 }}
      ownFigure={{
        label: t('stats.totalPnL'),
        value: withCode(String(detail?.signal_profit_amount || '0.00'), detail?.currency),
      }}
    />
  );
}
