import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { useLoaded } from '@/components/lists/useLoaded';
import { Page } from '@/components/page/Page';
import { Card } from '@/components/widgets/Card';
import { Loading } from '@/components/widgets/Loading';
import { getMemberAssets } from '@/core/api/ibCustomersApi';
import { asSent } from '@/core/format/money';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { MemberHeader } from '../pieces/MemberHeader';

/** What a customer owns, and where it lies. */
export default function MemberAssetsScreen() {
  const { t } = useTranslation('ibCustomer', { keyPrefix: 'other' });
  const { params } = useAppRoute('memberAssets');
  const { member_id } = params;
  const { data, status, reload } = useLoaded([member_id], ([member_id]) =>
    getMemberAssets({ member_id }),
  );
  const parts = data && [
    [t('walletAccount'), data.wallet_amount],
    [t('tradingAccount'), data.trade_amount],
    [t('qelAccount'), data.qel_amount],
    [t('pamm'), data.pamm_amount],
  ];
  return (
    <Page title={t('memeberAssets')}>
      <Card size="sm" className="mb-3">
        <MemberHeader memberId={member_id} {...params} />
      </Card>
      {!data && status === 'loading' && <Loading />}
      {!data && status === 'failed' && <LoadFailedView onRetry={reload} />}
      {data && parts && (
        <Card size="sm" className="gap-5">
          <View className="gap-1">
            <Text className="text-xs text-text-600">{t('totalAssets')}(USD)</Text>
            <Text className="text-2xl font-semibold text-text-950">
              {asSent(data.total_amount || 0)}
            </Text>
          </View>
          <View className="flex-row flex-wrap gap-y-5">
            {parts.map(([label, amount]) => (
              <View key={label} className="w-1/2 gap-1 pe-2">
                <Text className="text-xs text-text-600">{label}(USD)</Text>
                <Text className="text-base font-semibold text-text-950">{asSent(amount || 0)}</Text>
              </View>
            ))}
          </View>
        </Card>
      )}
    </Page>
  );
}
