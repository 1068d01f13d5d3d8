import { useTranslation } from 'react-i18next';

import { RewardsPage } from './RewardsPage';
import { PARTNER_WIDGETS } from './widgets';

/** The rewards of a partner. */
export default function LoyaltyReward() {
  const { t } = useTranslation('ibMine');
  return (
    <RewardsPage
      title={t('loyaltyReward')}
      widgets={PARTNER_WIDGETS.map((widget) => ({ ...widget, title: t(widget.key) }))}
    />
  );
}
