import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { EarningsList } from '../../pieces/earnings/EarningsList';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { cardStatus, earnedFigures, readSharedCopy, relationTexts } from './texts';

/** The copies of signals on which the member earns, since they brought the followers. */
export function TwinEarnings({ product }: { product: TwinProduct }) {
  const t = useTwinText(product, 'earnings');
  const { navigate } = useAppNavigation();
  return (
    <EarningsList
      title={t('pageTitle')}
      texts={{
        all: t('all'),
        share: t('share'),
        recommend: t('recommend'),
        dates: t('settlement.rangePlaceholder'),
      }}
      relations={relationTexts(t)}
      load={product.api.getSharedCopies}
      idOf={({ id }) => id}
      read={(copy) => ({
        ...readSharedCopy(copy, cardStatus(t, copy.copy_status)),
        startedAt: copy.copy_created_at,
        amount: { label: t('copyLots'), value: product.earnings.lotsText(copy.volume) },
        earned: earnedFigures(t, copy.share_amount, copy.invite_amount),
      })}
      onOpen={(item) => navigate(product.routes.earningsDetail, { item })}
    />
  );
}
