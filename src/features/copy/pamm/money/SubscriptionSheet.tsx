import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { FUNDING_SCENE } from '@/core/api/fundingApi';
import { signPamm } from '@/core/api/pammHoldingsApi';
import { isWallet } from '@/shared/funding/fundingAccounts';

import { getTranslatedSignalName } from '../../pieces/detail/signalName';
import { AmountField } from '../../pieces/money/AmountField';
import { findInvestmentFault, limitTexts } from '../../pieces/money/investment';

import { SUBSCRIPTION_FAULTS, subscriptionLimits, type Investable } from './amounts';
import { MoneySheet } from './MoneySheet';
import { usePammMoney } from './usePammMoney';

interface SubscriptionSheetProps {
  isOpen: boolean;
  onClose: () => void;
  product: Investable;
  /** Who has brought the member to the product. */
  referrer_code?: string;
}

/** Puts money into a product, the first or more of it. Each opening needs one of its own. */
export function SubscriptionSheet({
  product,
  referrer_code: invite_code = '',
  ...sheet
}: SubscriptionSheetProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'pammSubscriptionModal' });
  const { uuid, currency_symbol } = product;
  const money = usePammMoney({
    scene: FUNDING_SCENE.SUBSCRIBE,
    subject: `subscription/${uuid}`,
    currency: currency_symbol,
    onClose: sheet.onClose,
    explain(amount, payer) {
      const limits = subscriptionLimits(product, payer);
      const fault = findInvestmentFault(amount, limits);
      return fault && t(`validations.${SUBSCRIPTION_FAULTS[fault]}`, limitTexts(limits));
    },
    explainsEarly: true,
    send: (amount, fund_password, account) =>
      signPamm({
        wallet_type: isWallet(account) ? 'wallet' : 'mt',
        wallet_currency: account.currency,
        wallet_id: account.login,
        server_id: account.server_id ?? 0,
        amount,
        pamm_uuid: uuid,
        fund_password,
        invite_code,
      }),
    about: [t('title'), getTranslatedSignalName(product)],
    texts: {
      noPassword: t('validations.enterFundPassword'),
      shortPassword: t('validations.passwordMinLength'),
      noAccount: t('messages.selectExpenseAccount'),
      done: t('messages.subscriptionSuccess'),
      refused: t('messages.subscriptionFailed'),
    },
  });

  const limits = subscriptionLimits(product, money.payer);
  const { minimum, available } = limits;
  return (
    <MoneySheet
      {...sheet}
      money={money}
      onAccountChange={money.clear}
      texts={{
        title: t('title'),
        account: t('labels.expenseAccount'),
        accountNote: t('messages.selectAccountDesc'),
        fundPassword: t('labels.fundPassword'),
        converted: t('labels.deductionAmount'),
        submit: t('actions.confirmSubscription'),
      }}
    >
      <AmountField
        title={t('labels.subscriptionAmount')}
        placeholder={t('placeholders.enterSubscriptionAmount')}
        currency={limits.currency}
        value={money.amount}
        onChangeText={money.setAmount}
        isLocked={money.isBusy}
        error={money.amountError}
        hint={
          <Text className="mt-1.5 text-xs text-text-700">
            {t(
              minimum > available
                ? 'fundText.strategySubscribableWithWallet'
                : 'fundText.subscriptionRangeWithWallet',
              limitTexts(limits),
            )}
          </Text>
        }
      />
    </MoneySheet>
  );
}
