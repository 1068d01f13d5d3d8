import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Divider } from '@/components/ui/Divider';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import { asSent } from '@/core/format/money';
import type { TradingAccountRecord } from '@/core/trading/types';
import { chosen } from '@/platform/chosen';

import { accountRole } from './accountRole';

interface AccountCardProps {
  account: TradingAccountRecord;
  isSelected?: boolean;
  /** Stands behind the account's own tags. */
  tags?: ReactNode;
  /** Labels and values under the balance. */
  figures?: readonly { label: string; value: string }[];
  /** What can be done with the account, under a line. */
  children?: ReactNode;
  onPress?: () => void;
}

const Figure = ({ label, value }: { label: string; value: string }) => (
  <View className="flex-row items-start justify-between gap-4">
    <Text className="shrink text-xs text-text-500">{label}</Text>
    <Text className="shrink text-end text-xs text-text-900">{value}</Text>
  </View>
);

/** A trading account in a list: who it is, what it holds, and what can be done with it. */
export function AccountCard({
  account,
  isSelected = false,
  tags,
  figures,
  children,
  onPress,
}: AccountCardProps) {
  const { t } = useTranslation('real');
  const role = accountRole(account);
  const name = (
    <View className="flex-row items-center gap-2">
      <Text numberOfLines={1} className="flex-1 text-sm font-semibold text-text-900">
        {account.account_name}
      </Text>
      {isSelected && <Icon name="check" size={16} className="text-primary-950" />}
    </View>
  );
  return (
    <View
      className={cn(
        'gap-3 rounded-xl border bg-background-0 p-3',
        isSelected ? 'border-primary-950' : 'border-border-200',
      )}
    >
      <Pressable
        role={onPress && 'button'}
        {...(onPress && chosen(isSelected))}
        disabled={!onPress}
        onPress={onPress}
        className="gap-3 active:opacity-80"
      >
        {name}
        <View className="flex-row flex-wrap gap-1">
          {!!Number(account.loginid) && (
            <StatusBadge tone="neutral" text={`ID - ${account.loginid}`} />
          )}
          <StatusBadge tone="neutral" text={account.mt_type} />
          <StatusBadge tone="neutral" text={account.open_account_type} />
          <StatusBadge tone="info" text={role === 'PAMM' ? role : role && t(role)} />
          {tags}
        </View>
        <View className="flex-row flex-wrap items-center gap-2">
          <Text className="shrink text-xl font-bold text-text-950">{asSent(account.balance)}</Text>
          <StatusBadge tone="muted" text={account.currency} className="self-center" />
        </View>
        {figures && (
          <>
            <Divider />
            {figures.map((figure) => (
              <Figure key={figure.label} {...figure} />
            ))}
          </>
        )}
      </Pressable>
      {children && (
        <>
          <Divider />
          {children}
        </>
      )}
    </View>
  );
}
