import { useTranslation } from 'react-i18next';

import { RewardsPage } from './RewardsPage';
import { MEMBER_WIDGETS } from './widgets';

/** The rewards of every member. */
export default function LoyaltyReward() {
  const { t } = useTranslation('loyaltyReward');
  return (
    <RewardsPage
      title={t('loyaltyReward')}
      widgets={MEMBER_WIDGETS.map((widget) => ({ ...widget, title: t(widget.key) }))}
    />
  );
}
