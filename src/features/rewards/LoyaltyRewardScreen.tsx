import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function LoyaltyRewardScreen() {
  const { t } = useTranslation('loyaltyReward');
  return <Page title={t('loyaltyReward')} />;
}
