import { Decimal } from 'decimal.js';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { InputNumber } from '@/components/forms/InputNumber';
import { useDepositTradePermission } from '@/components/hooks/useDepositTradePermission';
import { FormSection } from '@/components/page/FormSection';
import { MinimumDepositNoticeCard } from '@/components/widgets/MinimumDepositNoticeCard';
import { getVisibleMinimumDepositRequirementForFunds } from '@/core/trading/minimumDeposit';
import { AccountSelect } from '@/shared/funding/AccountSelect';
import { DepositTypeSelect } from '@/shared/funding/DepositTypeSelect';

import type { DepositForm } from './useDepositForm';

/** Through which channel, to which account, and how much. */
export function DepositFields({ form }: { form: DepositForm }) {
  const { t } = useTranslation('deposit');
  const { channels, accounts, amount, setAmount, isBusy } = form;
  const { tradePermissionRequirement } = useDepositTradePermission(accounts.chosen);
  const amountTitle = t('confirmDeposit.form.depositAmount');
  return (
    <>
      <FormSection title={t('confirmDeposit.form.depositMethod')}>
        <DepositTypeSelect
          channels={channels}
          title={t('confirmDeposit.form.depositMethod')}
          disabled={isBusy}
        />
      </FormSection>
      <FormSection title={t('confirmDeposit.form.depositAccount')}>
        <AccountSelect accounts={accounts} disabled={isBusy} />
      </FormSection>
      <MinimumDepositNoticeCard
        requirement={getVisibleMinimumDepositRequirementForFunds(tradePermissionRequirement)}
        className="mb-5"
      />
      <FormSection title={amountTitle}>
        <View className="flex-row items-center gap-2">
          <InputNumber
            value={amount === '' ? undefined : Number(amount)}
            min={0}
            decimalPlaces={2}
            disabled={isBusy}
            placeholder={t('confirmDeposit.placeholders.depositAmount')}
            aria-label={amountTitle}
            className="h-12 flex-1"
            onValueChange={(value) => setAmount(new Decimal(value).toFixed())}
          />
          <View className="h-12 justify-center rounded-lg border border-border-200 bg-background-0 px-4">
            <Text className="text-sm font-medium text-text-900">USD</Text>
          </View>
        </View>
        {channels.chosen && (
          <Text className="mt-1.5 text-xs text-text-500">
            {t('confirmDeposit.depositLimit', {
              min: channels.chosen.min_pay || 0,
              max: channels.chosen.max_pay || 0,
              currency: 'USD',
            })}
          </Text>
        )}
      </FormSection>
    </>
  );
}
