import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import analyticsUpBlack from '@/assets/images/home/analytics-up-black.png';
import analyticsUp from '@/assets/images/home/analytics-up.png';
import favouriteSquareBlack from '@/assets/images/home/favourite-square-black.png';
import favouriteSquare from '@/assets/images/home/favourite-square.png';
import honourStarBlack from '@/assets/images/home/honour-star-black.png';
import honourStar from '@/assets/images/home/honour-star.png';
import SendBlack from '@/assets/images/home/Send-black.png';
import Send from '@/assets/images/home/Send.png';
import { IconButton } from '@/components/widgets/IconButton';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectTradeEnabled } from '@/store/slice/AppReviewConfigSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { useQuickTrade } from './useQuickTrade';

const LINKS = [
  { route: 'rakeBack', label: 'inviteCommission', icon: [Send, SendBlack] },
  { route: 'platformActivities', label: 'platformActivities', icon: [honourStar, honourStarBlack] },
  { route: 'report', label: 'reportCenter', icon: [analyticsUp, analyticsUpBlack] },
] as const;

/** Shortcuts for members. Visitors are asked to sign in. */
export function TabMenu() {
  const { t } = useTranslation('home');
  const { navigate, goToLogin } = useAppNavigation();
  const { isAsking, quickTrade } = useQuickTrade();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isTradeEnabled = useAppSelector(selectTradeEnabled);
  return (
    <View className="flex-row">
      {isTradeEnabled && (
        <IconButton
          label={t('quickTrade')}
          icon={[favouriteSquare, favouriteSquareBlack]}
          isBusy={isAsking}
          onPress={() => (isLoggedIn ? void quickTrade() : goToLogin())}
          className="flex-1"
        />
      )}
      {LINKS.map(({ route, label, icon }) => (
        <IconButton
          key={route}
          label={t(label)}
          icon={icon}
          onPress={() => (isLoggedIn ? navigate(route) : goToLogin())}
          className="flex-1"
        />
      ))}
    </View>
  );
}
