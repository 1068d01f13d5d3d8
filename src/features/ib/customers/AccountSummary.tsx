/*
 * Lays out the owner and balance of one account above badges for its tag, mt_type and loginid. The
 * account list and the account sheet both draw it, so a change here shows in both places.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { IbMtAccount } from '@/core/api/ibCustomersApi';
import { orDash } from '@/core/format/orDash';

import { getTagStatus } from './accountTag';

/** Whose account it is, and what it holds. */
export function AccountSummary({ account }: { account: IbMtAccount }) {
  const { t } = useTranslation('ibCustomer');
  // May come back empty, and then the tag badge is left out. Its text is a translation key, which
  // is why it goes through t before it is shown.
  const tag = getTagStatus(account.tag);
  return (
    <View className="gap-2.5">
      <View className="flex-row items-start justify-between gap-3">
        <View className="min-w-0 shrink gap-1">
          <Text className="text-sm font-semibold text-text-900">{account.realname || '--'}</Text>
          <Text className="text-xs text-text-600">ID {account.member_id}</Text>
        </View>
        <Text className="shrink-0 text-sm font-semibold text-text-950">
          {account.balance} {account.currency}
        </Text>
      </View>
      <View className="flex-row flex-wrap items-center gap-2">
        {tag && <StatusBadge tone={tag.tone} text={t(tag.text)} />}
        <StatusBadge tone="neutral" text={orDash`${account.mt_type} | ${account.loginid}`} />
      </View>
    </View>
  );
}
