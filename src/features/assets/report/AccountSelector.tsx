import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Select } from '@/components/forms/Select';
import { Icon } from '@/components/theme/Icon';
import type { TradingAccountRecord } from '@/core/trading/types';

const titleOf = ({ name, loginid }: TradingAccountRecord): string =>
  name && loginid ? `${name} - ${loginid}` : '-';

const PlatformBadge = ({ type }: { type: string }) => (
  <View className="rounded bg-background-100 px-1.5 py-0.5">
    <Text className="text-[10px] text-text-700">{type || '-'}</Text>
  </View>
);

interface AccountSelectorProps {
  accounts: readonly TradingAccountRecord[];
  selectedAccount: TradingAccountRecord;
  onAccountChange: (account: TradingAccountRecord) => void;
}

/** The account whose report is shown. */
export function AccountSelector(props: AccountSelectorProps) {
  const { accounts, selectedAccount, onAccountChange } = props;
  const { t } = useTranslation('order', { keyPrefix: 'report' });
  return (
    <Select
      title={t('tradingAccount')}
      // Two servers can have given one login.
      options={accounts.map((item) => ({ label: titleOf(item), value: item.ext_id, item }))}
      value={selectedAccount.ext_id}
      onChange={({ item }) => onAccountChange(item)}
      renderLeftSlot={({ item }) => <PlatformBadge type={item.mt_type} />}
    >
      <View className="min-h-11 flex-row items-center gap-2">
        <PlatformBadge type={selectedAccount.mt_type} />
        <Text className="shrink text-sm font-semibold text-text-900">
          {titleOf(selectedAccount)}
        </Text>
        <Icon name="Arrow-down" size={16} className="text-text-700" />
      </View>
    </Select>
  );
}
