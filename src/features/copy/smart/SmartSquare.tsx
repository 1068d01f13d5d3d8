import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { isQelShareOrInvite } from '@/core/api/smartCopySignalsApi';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { ActionButtons } from '../pieces/square/ActionButtons';

import { SmartSignalList } from './SmartSignalList';

/** The hub's panel of the app's own signals. */
export function SmartSquare({ tradeAllowed }: { tradeAllowed?: boolean }) {
  const { t } = useTranslation('qelSignalSquare');
  const { navigate } = useAppNavigation();
  return (
    <View className="flex-1 bg-background-0">
      <ActionButtons
        followType="QEL"
        copies={{ label: t('myCopy'), onPress: () => navigate('qelMyCopy') }}
        releases={{ label: t('myRelease'), onPress: () => navigate('qelMyRelease') }}
        shares={{ label: t('shareRecommend'), onPress: () => navigate('recommend') }}
        isShareOrInvite={isQelShareOrInvite}
      />
      <SmartSignalList tradeAllowed={tradeAllowed} />
    </View>
  );
}
