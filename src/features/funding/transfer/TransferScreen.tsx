import { Decimal } from 'decimal.js';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { Field } from '@/components/forms/Field';
import { InputNumber } from '@/components/forms/InputNumber';
import { FormPage } from '@/components/page/FormPage';
import { SegmentedControl } from '@/components/ui/SegmentedControl';
import { Card } from '@/components/widgets/Card';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { hideLoading } from '@/core/events';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { switchToOrders } from '@/shared/accounts/switchAccount';
import { UnsettledOrdersDialog } from '@/shared/accounts/UnsettledOrdersDialog';
import { AccountSelect } from '@/shared/funding/AccountSelect';
import { CurrencyExchange } from '@/shared/funding/CurrencyExchange';
import { isWallet } from '@/shared/funding/fundingAccounts';
import { FundPasswordField, type FundPasswordRef } from '@/shared/funding/FundPasswordField';
import { FundPasswordNotSet } from '@/shared/funding/FundPasswordNotSet';

import { ReceiverFields } from './ReceiverFields';
import { TransferLimitDialog } from './TransferLimitDialog';
import { useTransferForm } from './useTransferForm';

const TABS = ['1', '2'] as const;

/** Moves money to another account of the member, or to another member. */
export default function TransferScreen() {
  const { t } = useTranslation('transfer');
  const { params } = useAppRoute('transfer');
  const fundPassword = useRef<FundPasswordRef>(null);
  const form = useTransferForm(params, fundPassword);
  const { tabs, source, target, orders, texts, errors, isBusy } = form;
  const { tab } = tabs;
  const from = source.chosen;
  const to = tab === '1' ? target.chosen : form.receiver.receiver;

  return (
    <FormPage
      title={t('transfer.title')}
      banner={tabs.isBarred && <TradeRegionWarning type="transfer" />}
      footer={
        <DebounceButton
          text={t('transfer.buttons.confirmTransfer')}
          disabled={form.isBlocked}
          loading={form.isWaiting}
          onPress={form.confirm}
        />
      }
    >
      <SegmentedControl
        values={[t('transfer.tabs.internal'), t('transfer.tabs.external')]}
        selectedIndex={TABS.indexOf(tab)}
        loadingIndex={tabs.isChecking ? 1 : undefined}
        disabled={isBusy}
        onChange={(index) => tabs.open(TABS[index] ?? '1')}
        onReselect={() => tab === '1' && tabs.open('1')}
      />
      <Card className="pb-0">
        <Field title={t('transfer.form.fromAccount')} error={errors.source}>
          <AccountSelect
            accounts={source}
            title={t('transfer.placeholders.selectFromAccount')}
            placeholder={t('transfer.placeholders.selectFromAccount')}
            disabled={isBusy}
          />
          {from && !isWallet(from) && (
            <Text className="mt-1.5 text-xs text-text-500">{t('transfer.bonusInfo.title')}</Text>
          )}
        </Field>
        {tab === '1' ? (
          <Field title={t('transfer.form.toAccount')} error={errors.targetAccountId}>
            <AccountSelect
              accounts={target}
              title={t('transfer.placeholders.selectToAccount')}
              placeholder={t('transfer.placeholders.selectToAccount')}
              disabled={isBusy}
            />
          </Field>
        ) : (
          <ReceiverFields form={form} />
        )}
      </Card>
      <Card className="pb-0">
        <Field
          title={[t('transfer.form.amount'), from?.currency && `(${from.currency})`]
            .filter(Boolean)
            .join(' ')}
          error={errors.amount}
        >
          <InputNumber
            value={texts.amount === '' ? undefined : Number(texts.amount)}
            min={0}
            decimalPlaces={2}
            disabled={isBusy}
            placeholder={t('transfer.placeholders.enterAmount')}
            aria-label={t('transfer.form.amount')}
            className="h-12"
            onValueChange={(amount) => form.setAmount(new Decimal(amount).toFixed())}
          />
        </Field>
      </Card>
      {from && to && (
        // Its own margin and the form's would add up.
        <View className="-mb-3">
          <CurrencyExchange
            title={t('transfer.form.arrivalAmount')}
            amount={Number(texts.amount)}
            fromCurrency={from.currency}
            toCurrency={to.currency}
          />
        </View>
      )}
      <Card>
        <FundPasswordField
          ref={fundPassword}
          title={t('transfer.form.fundPassword')}
          onChange={form.setPassword}
          onFocus={form.startPassword}
        />
      </Card>
      <UnsettledOrdersDialog
        movement="transfer"
        isOpen={orders.hasOrders}
        onClose={() => source.pick(null)}
        onShowOrders={() => {
          // The dialog shows the rest of the way.
          if (orders.ext_id !== undefined) void switchToOrders(orders.ext_id, hideLoading);
        }}
      />
      <FundPasswordNotSet isOpen={form.isPasswordMissing} onClose={form.closePasswordNotice} />
      <TransferLimitDialog limit={tabs.limit} onClose={tabs.closeLimit} />
    </FormPage>
  );
}
