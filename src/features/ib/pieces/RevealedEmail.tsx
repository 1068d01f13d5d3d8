import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { Icon } from '@/components/theme/Icon';
import { Spinner } from '@/components/ui/Spinner';
import { lookMemberInfo } from '@/core/api/ibCustomersApi';
import type { Id } from '@/core/api/shapes';
import type { Numeric } from '@/core/trading/types';

interface RevealedEmailProps {
  memberId: Id | undefined;
  /** As the list gives it, mostly masked. */
  email: string | undefined;
  /** 1 lets the broker see the whole address. */
  email_show?: Numeric;
}

/** A customer's address, which the broker can uncover for as long as they look at it. */
export function RevealedEmail({ memberId, email, email_show }: RevealedEmailProps) {
  const { t } = useTranslation('ibReport');
  const [isWanted, setWanted] = useState(false);
  const whole = useLoaded(isWanted && memberId ? [memberId] : null, ([member_id]) =>
    lookMemberInfo({ member_id, type: 2 }),
  );
  const isRevealed = isWanted && Boolean(whole.data);
  const address = (isRevealed && whole.data) || email || '--';
  const at = Math.max(address.indexOf('@'), 0);
  return (
    <View className="min-w-0 shrink flex-row items-center gap-1">
      <Text className="shrink text-end text-sm text-text-900">
        {address.slice(0, at)}
        {/* Where it needs two lines, this is the second. */}
        <Text className="web:inline-block">{address.slice(at)}</Text>
      </Text>
      {Number(email_show) === 1 &&
        (whole.status === 'loading' ? (
          <Spinner size={16} />
        ) : (
          <Pressable
            role="switch"
            aria-checked={isRevealed}
            aria-label={t('proxyDetail.email')}
            hitSlop={14}
            onPress={() => (isWanted && !isRevealed ? whole.reload() : setWanted(!isWanted))}
          >
            <Icon name={isRevealed ? 'eye' : 'eye_bi'} size={16} className="text-text-900" />
          </Pressable>
        ))}
    </View>
  );
}
