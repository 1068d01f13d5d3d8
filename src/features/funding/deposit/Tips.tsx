import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { Icon } from '@/components/theme/Icon';
import { isVerified } from '@/core/memberStatus';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { forceUpdateUserInfo } from '@/store/session';

/** Asks members whose identity is not verified to see to it. Every return to the screen looks anew. */
export function Tips({ title }: { title?: string }) {
  const { t } = useTranslation('deposit');
  const { goToArchive } = useAppNavigation();
  const isInFront = useScreenFocus();
  const [isNeeded, setNeeded] = useState(false);
  useEffect(() => {
    if (!isInFront) return;
    let isAwaited = true;
    void forceUpdateUserInfo().then((member) => {
      if (isAwaited) setNeeded(!member || !isVerified(member));
    });
    return () => {
      isAwaited = false;
    };
  }, [isInFront]);

  if (!isNeeded) return null;
  return (
    <Pressable
      role="button"
      onPress={goToArchive}
      className="mb-3 flex-row items-center gap-2 rounded-lg bg-background-warning px-3 py-2.5 active:opacity-80"
    >
      <Icon name="kyc_tips" size={20} className="text-warning-500" />
      <View className="flex-1 gap-0.5">
        <Text className="text-sm font-medium text-text-900">{t('tips.content')}</Text>
        {!!title && <Text className="text-xs text-text-700">{title}</Text>}
      </View>
      <Icon name="Arrow-Right" size={16} className="text-text-500 rtl:-scale-x-100" />
    </Pressable>
  );
}
