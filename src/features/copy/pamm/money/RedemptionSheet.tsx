import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { Checkbox } from '@/components/widgets/Checkbox';
import { FUNDING_SCENE } from '@/core/api/fundingApi';
import { redeemPamm, type PammHolding } from '@/core/api/pammHoldingsApi';
import { readAmount } from '@/core/format/amount';
import { cautious, withCode } from '@/core/format/money';
import { isWallet } from '@/shared/funding/fundingAccounts';

import { AmountField } from '../../pieces/money/AmountField';

import { findRedemptionFault } from './amounts';
import { MoneySheet } from './MoneySheet';
import { usePammMoney } from './usePammMoney';

interface RedemptionSheetProps {
  isOpen: boolean;
  onClose: () => void;
  holding: PammHolding;
}

/** Takes money out of a holding. Each opening needs one of its own. */
export function RedemptionSheet({ holding, ...sheet }: RedemptionSheetProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'redemptionModal' });
  const { id: copy_id, currency_symbol: currency = '-', balance = 0 } = holding;
  const all = readAmount(balance)?.toFixed() ?? '';
  // While a part is being paid out, only the whole can be asked for.
  const isLocked = Number(holding.m_status) === 2;
  // Whoever has typed a part by then has to ask for the whole themselves.
  const [isAll, setAll] = useState(isLocked);
  const money = usePammMoney({
    scene: FUNDING_SCENE.RECEIVE,
    subject: `redemption/${copy_id}`,
    currency: holding.currency_symbol,
    onClose: sheet.onClose,
    wholeAmount: isAll ? all : undefined,
    explain(amount) {
      const fault = findRedemptionFault(amount, balance);
      return fault && t(`validations.${fault}`);
    },
    send: (amount, fund_password, account) =>
      redeemPamm({
        wallet_type: isWallet(account) ? 'wallet' : 'mt',
        server_id: account.server_id,
        wallet_id: account.login,
        fund_password,
        is_all: isAll ? 1 : 0,
        amount,
        copy_id,
      }),
    about: [t('title'), holding.strategy_name],
    texts: {
      noPassword: t('validations.enterFundPassword'),
      shortPassword: t('validations.passwordMinLength'),
      noAccount: t('messages.selectAccount'),
      done: t('messages.redemptionSuccess'),
      refused: t('messages.redemptionFailed'),
    },
  });

  return (
    <MoneySheet
      {...sheet}
      money={money}
      texts={{
        title: t('title'),
        account: t('labels.settlementAccount'),
        accountNote: t('messages.selectAccountDesc'),
        fundPassword: t('labels.fundPassword'),
        converted: t('labels.settlementAmount'),
        submit: t('actions.confirmSubmit'),
      }}
    >
      <AmountField
        title={t('labels.redemptionAmount')}
        placeholder={t('placeholders.enterRedemptionAmount')}
        currency={currency}
        value={money.amount}
        onChangeText={money.setAmount}
        // The server rounds, and says what is too little.
        decimals={5}
        isLocked={isAll || money.isBusy}
        error={money.amountError}
        hint={
          <Text className="mt-1.5 text-xs text-text-700">
            {isAll
              ? t('labels.estimatedAmount')
              : `${t('labels.redeemableAmount')} ${withCode('0.01', currency)} - ${withCode(cautious(balance), currency)}`}
          </Text>
        }
      />
      <Checkbox
        checked={isAll}
        disabled={(isLocked && isAll) || money.isBusy}
        onPress={() => {
          setAll(!isAll);
          money.setAmount('');
        }}
        className="mb-4 self-start"
      >
        <Text className="text-sm text-text-900">{t('labels.all')}</Text>
      </Checkbox>
    </MoneySheet>
  );
}
