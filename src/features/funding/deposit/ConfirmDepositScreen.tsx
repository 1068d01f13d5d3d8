import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { pay } from '@/core/api/fundingApi';
import { asSent } from '@/core/format/money';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { Toast } from '@/core/toast';
import { CurrencyExchange } from '@/shared/funding/CurrencyExchange';
import { renewBalances } from '@/shared/funding/renewBalances';

import { formatDepositPaymentDisplayAmount } from './depositAmount';
import { DepositFields } from './DepositFields';
import { DepositPage } from './DepositPage';
import { OfflineDepositImportantNotice } from './OfflineDepositImportantNotice';
import { PaymentWebView } from './PaymentWebView';
import { Tips } from './Tips';
import { useDepositForm } from './useDepositForm';

/** A payment that the server has prepared. */
interface Payment {
  url: string;
  /** The member has agreed to leave for the provider's page. */
  isOpen: boolean;
}

/** A deposit that is paid on a provider's page. */
export default function ConfirmDepositScreen() {
  const { t } = useTranslation(['deposit', 'common']);
  const { params } = useAppRoute('confirmDeposit');
  const [payment, setPayment] = useState<Payment>();
  const form = useDepositForm({
    params,
    isForBankTransfers: false,
    send: pay,
    onDone({ data }) {
      if (data.url) setPayment({ url: data.url, isOpen: false });
      else Toast.error(t('confirmDeposit.messages.emptyUrl'));
    },
  });
  const channel = form.channels.chosen;
  const account = form.accounts.chosen;
  const { amount, amountPlaceholder, shouldShowDiffTips } = form.exchange;
  const exchange = {
    amount,
    amountPlaceholder,
    fromCurrency: 'USD',
    rateField: 'rate_in',
  } as const;

  function finish(): void {
    setPayment(undefined);
    renewBalances();
    form.reset();
  }

  return (
    <DepositPage title={t('confirmDeposit.title')} form={form} canPay={form.canPay}>
      <Tips title={t('confirmDeposit.tips.title')} />
      <OfflineDepositImportantNotice id={channel?.article_id} />
      <DepositFields form={form} />
      <CurrencyExchange
        {...exchange}
        title={t('currencyExchange.actualPaymentAmount')}
        toCurrency={channel?.currency}
        formatConvertedAmount={(value) =>
          asSent(
            formatDepositPaymentDisplayAmount(
              value,
              channel?.amount_precision,
              channel?.rounding_mode,
            ),
          )
        }
        diffTips={shouldShowDiffTips ? t('currencyExchange.diffTips') : undefined}
      />
      <CurrencyExchange {...exchange} toCurrency={account?.currency} />
      <ActionsheetSuccess
        isOpen={payment?.isOpen === false}
        title={t('confirmDeposit.dialogs.goToPayment.title')}
        label={t('confirmDeposit.dialogs.goToPayment.message')}
        onCancel={() => setPayment(undefined)}
        onConfirm={() => setPayment((payment) => payment && { ...payment, isOpen: true })}
      />
      <PaymentWebView
        url={payment?.isOpen ? payment.url : ''}
        label={t('confirmDeposit.dialogs.goToPayment.title')}
        onEnd={finish}
      />
    </DepositPage>
  );
}
