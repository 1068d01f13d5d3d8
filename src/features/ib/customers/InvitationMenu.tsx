/*
 * Draws a fixed menu of four rows, each with a picture, title and subtitle, and goes to its route
 * when pressed. The rows come from a table outside the component, so a new one needs an entry
 * there and its route in the type, but no new markup.
 */
import type { ParseKeys } from 'i18next';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';

import accountsDark from '@/assets/images/ibzone/account-manage-dark.png';
import accounts from '@/assets/images/ibzone/account-manage.png';
import recordsDark from '@/assets/images/ibzone/allot-record-dark.png';
import records from '@/assets/images/ibzone/allot-record.png';
import groupsDark from '@/assets/images/ibzone/group-dark.png';
import groups from '@/assets/images/ibzone/group.png';
import codesDark from '@/assets/images/ibzone/invite-code-dark.png';
import codes from '@/assets/images/ibzone/invite-code.png';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { ThemeImage } from '@/components/widgets/ThemeImage';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

interface MenuEntry {
  /**
   * Serves as the React key of the row too, so each route may occur only once in the table.
   */
  route: 'ibGroup' | 'allotRecord' | 'inviteManage' | 'accountOpenManage';
  /**
   * A key rather than finished text. The type admits only keys of the ibCustomer translations, so
   * a misspelt one fails the type check.
   */
  title: ParseKeys<'ibCustomer'>;
  subtitle: ParseKeys<'ibCustomer'>;
  picture: ImageSourcePropType;
  /**
   * Required like the light one, because every row hands both to ThemeImage.
   */
  darkPicture: ImageSourcePropType;
}

/**
 * The order here is the order on screen. The table is built once, when the module loads, and so
 * must not hold translated texts: those would keep the language of that moment.
 */
const ENTRIES: readonly MenuEntry[] = [
  {
    route: 'ibGroup',
    title: 'invite.ibGroupManage',
    subtitle: 'invite.ibGroupManageSub',
    picture: groups,
    darkPicture: groupsDark,
  },
  {
    route: 'allotRecord',
    title: 'invite.allotRecord',
    subtitle: 'invite.allotRecordSub',
    picture: records,
    darkPicture: recordsDark,
  },
  {
    route: 'inviteManage',
    title: 'invite.inviteCodeManage',
    subtitle: 'invite.inviteCodeManageSub',
    picture: codes,
    darkPicture: codesDark,
  },
  {
    route: 'accountOpenManage',
    title: 'invite.accountManage',
    subtitle: 'invite.accountManageSub',
    picture: accounts,
    darkPicture: accountsDark,
  },
];

/** What a broker manages about invitations. */
export function InvitationMenu() {
  // Has to be the namespace that the title and subtitle keys are typed for.
  const { t } = useTranslation('ibCustomer');
  const { navigate } = useAppNavigation();
  // The line between rows is the top border of the lower one: index 0 has none, 1 to 3 have one.
  // Clipping the overflow keeps the rows within the rounded corners.
  return (
    <View className="m-3 overflow-hidden rounded-lg bg-background-0">
      {ENTRIES.map(({ route, title, subtitle, picture, darkPicture }, index) => (
        <Pressable
          key={route}
          role="button"
          onPress={() => navigate(route)}
          className={cn(
            'flex-row items-center gap-3 p-4 active:opacity-70',
            index > 0 && 'border-t border-border-50',
          )}
        >
          <ThemeImage
            lightImage={picture}
            darkImage={darkPicture}
            resizeMode="contain"
            className="size-8"
          />
          <View className="min-w-0 flex-1 gap-1">
            <Text className="text-sm font-medium text-text-900">{t(title)}</Text>
            <Text className="text-xs text-text-600">{t(subtitle)}</Text>
          </View>
          <Icon name="Arrow-Right" size={20} className="text-text-500 rtl:-scale-x-100" />
        </Pressable>
      ))}
    </View>
  );
}
