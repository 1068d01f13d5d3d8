import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, Text, View } from 'react-native';

import notVerified from '@/assets/images/mine/attestation-icon.png';
import verified from '@/assets/images/mine/user-auth.png';
import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { isVerified } from '@/core/memberStatus';
import type { UserInfo } from '@/core/types';
import { useAppSelector } from '@/store/hooks';
import { forceUpdateUserInfo } from '@/store/session';
import { selectIsLoggedIn, selectUserInfo } from '@/store/slice/AuthSlice';

function IdentityBadge({ member }: { member: UserInfo }) {
  const { t } = useTranslation('mine');
  const isDone = isVerified(member);
  return (
    <View
      className={cn(
        'flex-row items-center gap-1 rounded-full px-2 py-0.5',
        isDone ? 'bg-background-success' : 'bg-background-100',
      )}
    >
      <Image source={isDone ? verified : notVerified} className="size-3.5" />
      <Text className={cn('text-[10px]', isDone ? 'text-success-600' : 'text-text-600')}>
        {t(isDone ? 'authenticated' : 'unauthenticated')}
      </Text>
    </View>
  );
}

interface UserCardProps {
  className?: string;
  onPressUserInfo?: () => void;
  showRightText?: boolean;
}

/** Who is signed in, as the server knows them each time the screen comes to the front. */
export function UserCard({ className, onPressUserInfo, showRightText = true }: UserCardProps) {
  const { t } = useTranslation('mine');
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const member = useAppSelector(selectUserInfo);
  const isInFront = useScreenFocus();
  useEffect(() => {
    if (isInFront && isLoggedIn) void forceUpdateUserInfo();
  }, [isInFront, isLoggedIn]);

  const shown = isLoggedIn ? member : null;
  return (
    <Pressable
      role="button"
      onPress={onPressUserInfo}
      className={cn(
        'flex-row items-center gap-3 rounded-lg bg-background-0 p-4 active:opacity-70',
        className,
      )}
    >
      <AvatarImage uri={shown?.avatar} width={48} height={48} style={{ borderRadius: 24 }} />
      <View className="flex-1 items-start gap-1">
        {shown ? (
          <>
            {/* On narrow phones the badge goes below the name, which would lose its end beside it. */}
            <View className="max-w-full flex-row flex-wrap items-center gap-x-2 gap-y-1">
              <Text numberOfLines={1} className="shrink text-base font-semibold text-text-900">
                {shown.nickname}
              </Text>
              <IdentityBadge member={shown} />
            </View>
            <Text numberOfLines={1} className="text-xs text-text-600">
              {shown.email}
            </Text>
          </>
        ) : (
          <Text className="text-base font-semibold text-text-900">{t('pleaseLogin')}</Text>
        )}
      </View>
      {showRightText && <Text className="text-xs text-text-700">{t('change')}</Text>}
      <Icon name="Arrow-Right" size={20} className="text-text-500 rtl:-scale-x-100" />
    </Pressable>
  );
}
