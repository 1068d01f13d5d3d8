import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { FormPage } from '@/components/page/FormPage';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import type { DepositForm } from './useDepositForm';

interface DepositPageProps {
  title: string;
  form: DepositForm;
  canPay: boolean;
  /** Another deposit to the account is on its way. */
  isWaiting?: boolean;
  children: ReactNode;
}

/** The frame of both deposit forms, with the button that pays. */
export function DepositPage({
  title,
  form,
  canPay,
  isWaiting = false,
  children,
}: DepositPageProps) {
  const { t } = useTranslation(['deposit', 'common']);
  const { goToArchive } = useAppNavigation();
  return (
    <FormPage
      title={title}
      banner={!form.depositAllowed && <TradeRegionWarning type="deposit" />}
      footer={
        <DebounceButton
          text={t('confirmDeposit.buttons.payNow')}
          disabled={!canPay}
          loading={form.isBusy || isWaiting}
          onPress={form.pay}
        />
      }
      className="gap-0"
    >
      {children}
      <ActionsheetSuccess
        isOpen={form.isOverLimit}
        title={t('confirmDeposit.dialogs.exceedLimit.title')}
        label={t('confirmDeposit.dialogs.exceedLimit.message')}
        rightButtonText={t('confirmDeposit.dialogs.exceedLimit.buttonText')}
        onCancel={form.closeLimit}
        onConfirm={() => {
          form.closeLimit();
          goToArchive();
        }}
      />
    </FormPage>
  );
}
