/*
 * Draws the sheet that pays more wallet money into a running copy. useCopyMoney is given the
 * request and the texts, and the object it returns is shared by the frame, the field of the amount
 * and the field of the password. The fields are drawn by a function that MoneySheet calls once the
 * limits are there.
 */
import { useTranslation } from 'react-i18next';

import { addQelCopyMoney, type SmartCopySubscription } from '@/core/api/smartCopyCopiesApi';
import { withCode } from '@/core/format/money';
import { formatNumber } from '@/core/format/number';
import { FundPasswordField } from '@/shared/funding/FundPasswordField';

import { AmountField, MoneySheet, WalletFacts } from './MoneySheet';
import { useCopyMoney } from './useCopyMoney';

interface AddToCopyProps {
  copy: SmartCopySubscription;
  isOpen: boolean;
  /**
   * Goes to the hook as well as to the sheet, so a payment can close it too.
   */
  onClose: () => void;
  /** The amount is in the copy's currency. */
  onAdded: (amount: number) => void;
}

/** Adds money of the wallet to a running copy. Each opening needs one of its own. */
export function AddToCopy({ copy, isOpen, onClose, onAdded }: AddToCopyProps) {
  const { t } = useTranslation('qelMyCopy');
  const money = useCopyMoney({
    uuid: copy.uuid,
    about: [t('addMoney'), copy.strategy_name],
    passwordText: t('inputFundPassword'),
    // The payment names the copy by its own id; the uuid above goes to the hook only.
    send: (amount, fund_password) => addQelCopyMoney({ amount, fund_password, copy_id: copy.id }),
    onClose,
    onDone: onAdded,
    // For 3000 paid into a copy in USC the text ends in "3,000 USC".
    missedText: (amount) =>
      `${t('addMoneySuccessTextName', { name: copy.strategy_name })}${withCode(formatNumber(amount), copy.currency_symbol)}`,
  });
  return (
    <MoneySheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('addMoney')}
      name={copy.strategy_name}
      submitText={t('confirm')}
      money={money}
    >
      {(limits) => (
        <>
          <AmountField
            money={money}
            limits={limits}
            title={t('investmentAmount')}
            placeholder={t('investmentAmount')}
          />
          <WalletFacts amount={money.values.amount} limits={limits} />
          <FundPasswordField
            ref={money.fundPassword}
            title={t('fundPassword')}
            onChange={(password) => money.set({ password })}
            onComplete={() => void money.fundPassword.current?.check()}
          />
        </>
      )}
    </MoneySheet>
  );
}
