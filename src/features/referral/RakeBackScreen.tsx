import { useTranslation } from 'react-i18next';

import { ListItem } from '@/components/lists/ListItem';
import { useLoaded } from '@/components/lists/useLoaded';
import { Page } from '@/components/page/Page';
import { Card } from '@/components/widgets/Card';
import { myCommissionTotal } from '@/core/api/memberReferralApi';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { CommissionTotals } from './CommissionTotals';
import { InviteCommission } from './InviteCommission';

/** What a member earns by inviting others, and the invitation itself. */
export default function RakeBack() {
  const { t } = useTranslation('rakeBack');
  const { navigate } = useAppNavigation();
  const { data, status, reload } = useLoaded([], myCommissionTotal);
  return (
    <Page title={t('title')} className="gap-3 pb-6">
      <InviteCommission />
      <Card className="p-0">
        <ListItem
          leftText={t('myClients')}
          rightText={data && String(data.child_total || 0)}
          showBorder={false}
          onPress={() => navigate('myClient')}
        />
      </Card>
      <CommissionTotals totals={data} onRetry={status === 'failed' ? reload : undefined} />
    </Page>
  );
}
