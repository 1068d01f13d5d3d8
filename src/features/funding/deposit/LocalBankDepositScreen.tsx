import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { ModernFileUploader } from '@/components/forms/FileUploader/ModernFileUploader';
import { useIsHere } from '@/components/hooks/useIsHere';
import { FormSection } from '@/components/page/FormSection';
import { pay } from '@/core/api/fundingApi';
import { withCode } from '@/core/format/money';
import { useAppNavigation, useAppRoute } from '@/core/navigation/useAppNavigation';
import { pause } from '@/core/pause';
import type { UploadedFileItem } from '@/core/upload/prepareFile';
import { useChangeEnd, useRecordChange } from '@/shared/changes/useRecordChange';
import { CurrencyExchange } from '@/shared/funding/CurrencyExchange';

import { BankCard } from './BankCard';
import { DepositFields } from './DepositFields';
import { DepositPage } from './DepositPage';
import { OfflineDepositImportantNotice } from './OfflineDepositImportantNotice';
import { Tips } from './Tips';
import { useDepositForm } from './useDepositForm';

/** Milliseconds in which the member can still leave without having applied. */
const SECOND_THOUGHTS = 500;

/** A deposit by bank transfer: the member sends the receipt, and a clerk looks for the money. */
export default function LocalBankDepositScreen() {
  const { t } = useTranslation('deposit');
  const { goBack, navigate } = useAppNavigation();
  const { params } = useAppRoute('localBankDeposit');
  const isHere = useIsHere();
  const [receipts, setReceipts] = useState<UploadedFileItem[]>([]);
  const [isSubmitted, setSubmitted] = useState(false);
  const { isChanging, change } = useRecordChange('deposit');
  const form = useDepositForm({
    params,
    isForBankTransfers: true,
    async send(payment, account) {
      await pause(SECOND_THOUGHTS);
      if (!isHere.current) return false;
      return change(account.value, {
        about: [t('localBankDeposit.title'), withCode(payment.amount, 'USD')],
        send: () => pay({ ...payment, certificate: receipts[0]?.file_path }),
        missedText: t('localBankDeposit.dialogs.submitSuccess.title'),
      });
    },
    onDone() {
      setSubmitted(true);
      form.setAmount('');
      setReceipts([]);
    },
  });
  const channel = form.channels.chosen;
  const account = form.accounts.chosen;
  const { amount, amountPlaceholder, shouldShowDiffTips } = form.exchange;
  // Whoever has come back and filled in the same again shall read first what became of it.
  useChangeEnd('deposit', (id) => {
    if (!form.isBusy && id === account?.value) setReceipts([]);
  });

  return (
    <DepositPage
      title={t('localBankDeposit.title')}
      form={form}
      canPay={form.canPay && receipts.length > 0}
      isWaiting={isChanging(account?.value)}
    >
      <OfflineDepositImportantNotice id={channel?.article_id} />
      <Tips title={t('confirmDeposit.tips.title')} />
      {!!channel?.wireBank?.account && <BankCard bank={channel.wireBank} />}
      <DepositFields form={form} />
      <CurrencyExchange
        amount={amount}
        amountPlaceholder={amountPlaceholder}
        fromCurrency="USD"
        toCurrency={account?.currency}
        diffTips={shouldShowDiffTips ? t('currencyExchange.diffTips') : undefined}
      />
      <FormSection title={t('localBankDeposit.remittanceCertificate')} className="mt-2">
        <ModernFileUploader
          maxCount={1}
          selectedFiles={receipts}
          onFilesChange={setReceipts}
          disabled={form.isBusy}
        />
      </FormSection>
      <ActionsheetSuccess
        isOpen={isSubmitted}
        title={t('localBankDeposit.dialogs.submitSuccess.title')}
        label={t('localBankDeposit.dialogs.submitSuccess.message')}
        rightButtonText={t('localBankDeposit.dialogs.submitSuccess.buttonText')}
        onCancel={() => {
          setSubmitted(false);
          goBack();
        }}
        onConfirm={() => {
          setSubmitted(false);
          navigate('homeTabs', { screen: 'assets' });
        }}
      />
    </DepositPage>
  );
}
