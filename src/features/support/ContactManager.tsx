/*
 * Shows one manager of the logged-in member, picked by getEarliestData, with a card of contact
 * details. If there is more than one manager, a link opens a sheet that lists them all, including
 * the one already shown here. The sheet's open state lives here, and the sheet only asks to be
 * closed.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { Icon } from '@/components/theme/Icon';
import { getMyManagers } from '@/core/api/customerManagerApi';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { ContactHeading } from './ContactHeading';
import { ContactManagerCard } from './ContactManagerCard';
import { getEarliestData } from './contactManagers';
import { ContactManagersSheet } from './ContactManagersSheet';

/** Who looks after the member, if anybody does. */
export function ContactManager() {
  const { t } = useTranslation('customerService');
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  // The first argument depends on the login: an empty list for a member, null for a visitor.
  const { data } = useLoaded(isLoggedIn ? [] : null, getMyManagers);
  const [isListOpen, setListOpen] = useState(false);
  // Missing data counts as an empty list, whether it is still loading or has failed.
  const managers = data ?? [];
  const exclusive = getEarliestData(managers);
  // Has to stay below the hooks, because React needs the same hooks in the same order on each
  // render.
  if (!exclusive) return null;

  return (
    <View className="gap-2">
      <View className="flex-row items-center justify-between gap-3">
        <ContactHeading>{t('exclusiveManager')}</ContactHeading>
        {managers.length > 1 && (
          <Pressable
            role="button"
            hitSlop={12}
            onPress={() => setListOpen(true)}
            className="flex-row items-center active:opacity-70"
          >
            <Text className="text-xs text-text-700">{t('viewMore')}</Text>
            <Icon name="Arrow-Right" size={16} className="text-text-500 rtl:-scale-x-100" />
          </Pressable>
        )}
      </View>
      <Text className="text-sm text-text-900">{exclusive.nickname}</Text>
      <ContactManagerCard manager={exclusive} copiedText={t('copySuccess')} />
      <ContactManagersSheet
        managers={managers}
        isOpen={isListOpen}
        onClose={() => setListOpen(false)}
      />
    </View>
  );
}
