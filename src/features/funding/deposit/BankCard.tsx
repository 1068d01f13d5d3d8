import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Card, CardHeader } from '@/components/widgets/Card';
import { Copy } from '@/components/widgets/Copy';
import type { WireBank } from '@/core/api/fundingApi';
import { Toast } from '@/core/toast';

/** Where the member transfers the money to. */
export function BankCard({ bank }: { bank: WireBank }) {
  const { t } = useTranslation('deposit');
  const rows = [
    [t('localBankDeposit.bankInfo.accountName'), bank.account],
    [t('localBankDeposit.bankInfo.bankAccount'), bank.bank_no],
    [t('localBankDeposit.bankInfo.bankName'), bank.bank_name],
    [t('localBankDeposit.bankInfo.swiftCode'), bank.swift_code],
    [t('localBankDeposit.bankInfo.bankAddress'), bank.bank_address],
    [t('localBankDeposit.bankInfo.remark'), bank.account_address],
  ].map(([label = '', value]) => ({ label, value: value ?? '' }));

  const BREAK = '\n    ';
  const copied = rows.map(({ label, value }) => `${BREAK}${label}: ${value}`).join('') + BREAK;
  return (
    <Card className="mb-5">
      <CardHeader title={t('localBankDeposit.bankInfo.title')} className="justify-between">
        <Copy value={copied} onCopy={() => Toast.success(t('localBankDeposit.copySuccess'))}>
          <View className="flex-row items-center gap-1">
            <Text className="text-xs text-primary-600">{t('localBankDeposit.copy')}</Text>
            <Icon name="copy" size={14} className="text-primary-600" />
          </View>
        </Copy>
      </CardHeader>
      <View className="gap-2">
        {rows.map(({ label, value }) => (
          <View key={label} className="flex-row items-start justify-between gap-4">
            <Text className="text-xs leading-[18px] text-text-500">{label}</Text>
            <Text selectable className="flex-1 text-end text-xs leading-[18px] text-text-900">
              {value}
            </Text>
          </View>
        ))}
      </View>
    </Card>
  );
}
