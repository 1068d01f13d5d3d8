import { useRef, useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text } from 'react-native';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { FormPage } from '@/components/page/FormPage';
import { Icon } from '@/components/theme/Icon';
import { Card } from '@/components/widgets/Card';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import { withColon } from '@/core/format/withColon';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { UnsettledOrdersDialog } from '@/shared/accounts/UnsettledOrdersDialog';
import { AccountSelect } from '@/shared/funding/AccountSelect';
import { FundPasswordField, type FundPasswordRef } from '@/shared/funding/FundPasswordField';

import { CurrencyChips } from './CurrencyChips';
import { FundDescription } from './FundDescription';
import { WithdrawWebView } from './page/WithdrawWebView';
import { useWithdrawForm } from './useWithdrawForm';
import { WithdrawLimitDialog, type WithdrawLimitDialogRef } from './WithdrawLimitDialog';
import { WithdrawNotice } from './WithdrawNotice';

const StepTitle = ({ children }: { children: ReactNode }) => (
  <Text className="shrink text-sm font-medium text-text-950">{children}</Text>
);

/** Money leaves an account for the member's bank or crypto wallet. */
export default function WithdrawScreen() {
  const { t } = useTranslation('withdraw');
  const { params } = useAppRoute('withdraw');
  const fundPassword = useRef<FundPasswordRef>(null);
  const limitDialog = useRef<WithdrawLimitDialogRef>(null);
  const form = useWithdrawForm({ account: params.account, fundPassword, limitDialog });
  const { accounts, fee, currency, withdrawal } = form;
  const { page, isBusy } = withdrawal;
  const [isExplained, setExplained] = useState(false);

  return (
    <FormPage
      title={t('withdraw.title')}
      banner={!form.withdrawAllowed && <TradeRegionWarning type="withdraw" />}
      footer={
        <DebounceButton
          text={t('withdraw.buttons.nextStep')}
          disabled={!form.canGoOn}
          loading={form.isWaiting}
          onPress={form.next}
        />
      }
    >
      <Card className="gap-3">
        <Pressable
          role="button"
          hitSlop={8}
          onPress={() => setExplained(true)}
          className="flex-row items-center gap-1 self-start active:opacity-70"
        >
          <StepTitle>{t('withdraw.form.withdrawAccount')}</StepTitle>
          <Icon name="kyc_none" size={16} className="text-text-500" />
        </Pressable>
        <AccountSelect accounts={accounts} disabled={isBusy} />
        {fee !== undefined && (
          <Text className="text-xs text-text-500">{`${withColon(t('withdraw.form.fee'))} ${fee}`}</Text>
        )}
      </Card>
      <Card className="gap-3">
        <StepTitle>{t('withdraw.form.receiveCurrency')}</StepTitle>
        <CurrencyChips currency={currency} disabled={isBusy} />
        <ErrorMessage error={form.isCurrencyMissed ? t('withdraw.messages.selectCurrency') : ''} />
      </Card>
      <Card>
        <FundPasswordField
          ref={fundPassword}
          title={t('withdraw.form.fundPassword')}
          onChange={form.setPassword}
          onFocus={form.startPassword}
        />
      </Card>
      <WithdrawWebView
        url={page?.url ?? ''}
        visible={page !== undefined}
        onClose={withdrawal.closePage}
        onMessage={withdrawal.hearPage}
        onRestart={withdrawal.restartPage}
        diagnosticsContext={page?.context ?? {}}
      />
      {withdrawal.verification}
      <FundDescription
        isOpen={isExplained}
        onClose={() => setExplained(false)}
        bonus={accounts.chosen?.withdraw_prop}
      />
      <UnsettledOrdersDialog
        isOpen={form.asksToCloseOrders}
        onClose={form.dropAccount}
        onShowOrders={form.showOrders}
      />
      <WithdrawLimitDialog ref={limitDialog} />
      <WithdrawNotice notice={form.notice} onClose={form.closeNotice} />
    </FormPage>
  );
}
