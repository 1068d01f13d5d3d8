/*
 * Lays out the personal menu: the account bar stays outside the page, the user card and two lists
 * lie within it. Which rows there are, who sees them and where they lead is data in the menu
 * module, so a row is added there.
 */
import { View } from 'react-native';

import { Page } from '@/components/page/Page';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { AccountBar } from '@/shared/accounts/AccountBar';
import { MenuList } from '@/shared/menu/MenuList';
import { UserCard } from '@/shared/menu/UserCard';

import { APP_MENU, MEMBER_MENU } from './menu';

/** The personal menu of customers and visitors. */
export default function MineScreen() {
  const { navigate } = useAppNavigation();
  return (
    <View className="flex-1 bg-background-0">
      <AccountBar />
      <Page useNavHeader={false} useSafeAreaView={false}>
        <UserCard
          className="mb-3"
          showRightText={false}
          onPressUserInfo={() => navigate('personalData')}
        />
        <MenuList entries={MEMBER_MENU} />
        <MenuList entries={APP_MENU} isLast />
      </Page>
    </View>
  );
}
