import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { FollowAccount } from '@/core/api/accountApi';
import { formatCurrency } from '@/core/format/number';

interface AccountRowProps {
  account: FollowAccount;
  isChosen: boolean;
  onPress: () => void;
}

/** An account to choose, whether it is online or not. */
export function AccountRow({ account, isChosen, onPress }: AccountRowProps) {
  const { t } = useTranslation('signalAccount');
  const { account_name, name, mt_type, open_account_type, loginid, balance, currency } = account;
  const isOnline = Number(account.online) === 1;
  return (
    <ChoicePressable
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      className={cn(
        'gap-1 rounded-lg border p-3 active:opacity-70',
        isChosen ? 'border-primary-600 bg-primary-50' : 'border-border-100',
      )}
    >
      <View className="flex-row flex-wrap items-center gap-1.5 pe-6">
        <Text className="shrink text-sm font-semibold text-text-950">{account_name || name}</Text>
        <StatusBadge text={mt_type || '-'} tone="info" />
        <StatusBadge text={open_account_type || '-'} tone="neutral" />
      </View>
      <Text className="text-xs text-text-500">ID – {loginid}</Text>
      <View className="flex-row flex-wrap items-center gap-1.5">
        <Text className="text-lg font-semibold text-text-950">{formatCurrency(balance || 0)}</Text>
        <StatusBadge text={currency || 'USD'} tone="neutral" />
        <StatusBadge
          text={t(isOnline ? 'online' : 'offline')}
          tone={isOnline ? 'success' : 'error'}
        />
      </View>
      {isChosen && (
        <View className="absolute end-3 top-3">
          <Icon name="yes1" size={16} className="text-primary-950" />
        </View>
      )}
    </ChoicePressable>
  );
}
