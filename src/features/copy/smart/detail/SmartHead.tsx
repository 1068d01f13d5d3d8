import { useTranslation } from 'react-i18next';

import type { SmartCopySignal } from '@/core/api/smartCopySignalsApi';
import { orDash } from '@/core/format/orDash';

import { ProductHead } from '../../pieces/detail/ProductHead';
import { useTranslated } from '../../pieces/detail/useTranslated';

export function SmartHead({ signal }: { signal?: SmartCopySignal }) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'stats' });
  const { translation, read } = useTranslated(signal);
  return (
    <ProductHead
      picture={signal?.profile_photo}
      name={read([signal?.name_trans], [signal?.pamm_name, signal?.name])}
      avatar={signal?.avatar}
      nickname={signal?.nickname ?? '-'}
      translation={translation}
      isKnown={signal !== undefined}
      returnRate={{ label: t('returnRate'), value: signal?.total_earning_rate }}
      maxDrawdown={{ label: t('maxDrawdown'), value: signal?.max_drawdown }}
      ownFigure={{ label: t('performanceFee'), value: orDash`${signal?.performace_fee}%` }}
    />
  );
}
