import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function PersonalLoyaltyRewardScreen() {
  const { t } = useTranslation('loyaltyReward');
  return <Page title={t('loyaltyReward')} />;
}
