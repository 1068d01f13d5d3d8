/*
 * Lists the shared investments through the common EarningsList, which gets its texts, its loader
 * and a reader for the rows from here. Pressing a row hands the whole record to the details
 * screen, which reads it with the same readInvestment.
 */
import { useTranslation } from 'react-i18next';

import { getPammSharedInvestments } from '@/core/api/pammSharesApi';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { EarningsList } from '../../pieces/earnings/EarningsList';

import { readInvestment, relationTexts } from './sharedInvestment';

/** The investments in managed accounts on which the member earns, since they brought the investors. */
export default function PammRecommend() {
  const { t } = useTranslation('pamm');
  const { navigate } = useAppNavigation();
  return (
    <EarningsList
      title={t('recommend.title')}
      texts={{
        all: t('recommend.tabs.all'),
        share: t('recommend.tabs.share'),
        recommend: t('recommend.tabs.recommend'),
        dates: t('recommendDetails.labels.settlementDateRange'),
      }}
      relations={relationTexts(t)}
      load={getPammSharedInvestments}
      idOf={({ id }) => id}
      read={(investment) => {
        // Here earned is called with the amounts of the record itself, and its result replaces the
        // function under the same name.
        const { earned, ...copy } = readInvestment(t, investment);
        return {
          ...copy,
          startedAt: investment.copy_created_at,
          earned: earned(investment.share_amount, investment.invite_amount),
        };
      }}
      onOpen={(item) => navigate('pammRecommendDetails', { item })}
    />
  );
}
