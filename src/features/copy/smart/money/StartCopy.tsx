/*
 * Draws the sheet in which a member puts wallet money into a new copy of a signal. useCopyMoney
 * keeps the amount, the password and the tick of the agreement, and sends the payment; MoneySheet
 * shows the fields once the limits are loaded. The hook's onDone leads to onStarted, while
 * missedText words the same success for a member who is no longer looking at this sheet.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { startQelCopy } from '@/core/api/smartCopyCopiesApi';
import type { SmartCopySignal } from '@/core/api/smartCopySignalsApi';
import { FundPasswordField } from '@/shared/funding/FundPasswordField';

import { AgreementTick } from '../../pieces/agreement/AgreementTick';
import { getTranslatedSignalName } from '../../pieces/detail/signalName';
import { SignalNameWithTranslation } from '../../pieces/detail/SignalNameWithTranslation';

import { AmountField, MoneySheet, WalletFacts } from './MoneySheet';
import { useCopyMoney } from './useCopyMoney';

interface StartCopyProps {
  signal: SmartCopySignal;
  /** Who has brought the member to the signal. */
  referrer_code?: string;
  isOpen: boolean;
  /**
   * Used by the sheet and by the hook, which also has to close it when a payment gets no answer
   * and must not be offered again.
   */
  onClose: () => void;
  /** The amount is in the signal's currency. */
  onStarted: (amount: number) => void;
}

/** Starts a copy with money of the wallet. Each opening needs one of its own. */
export function StartCopy({
  signal,
  referrer_code: invite_code = '',
  isOpen,
  onClose,
  onStarted,
}: StartCopyProps) {
  // Both translators read the same namespace: t the texts of this sheet, detail those of the
  // success dialog, whose message is used again below.
  const { t } = useTranslation('qelDetail', { keyPrefix: 'startCopy' });
  const { t: detail } = useTranslation('qelDetail', { keyPrefix: 'successDialog' });
  // Of the two names pamm_name is preferred, and an empty one falls through to name.
  const { uuid, pamm_name, name, name_trans, ai_trans_switch } = signal;
  const money = useCopyMoney({
    uuid,
    about: [t('title'), getTranslatedSignalName(signal)],
    passwordText: t('errors.enterPassword'),
    // The code of the referrer is sent in every case, as the prop has a default.
    send: (amount, fund_password) => startQelCopy({ amount, fund_password, uuid, invite_code }),
    onClose,
    onDone: onStarted,
    // For 500 the amount reads "500.00": toFixed keeps two decimals and sets no thousands
    // separators.
    missedText: (amount) =>
      detail('message', {
        name: getTranslatedSignalName(signal),
        amount: amount.toFixed(2),
        currency: signal.currency_symbol,
      }),
  });
  const { values, errors, set } = money;
  return (
    <MoneySheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('title')}
      name={
        <View className="items-center pt-1">
          <SignalNameWithTranslation
            source={{ strategy_name: pamm_name || name, name_trans, ai_trans_switch }}
            forceShowWhenNamed
            textClassName="shrink text-xs text-text-700"
          />
        </View>
      }
      submitText={t('buttons.confirm')}
      money={money}
    >
      {(limits) => (
        <>
          <AmountField
            money={money}
            limits={limits}
            title={t('labels.followAmount')}
            placeholder={t('placeholders.enterFollowAmount')}
          />
          <View className="mb-4">
            <FundPasswordField
              ref={money.fundPassword}
              title={t('labels.fundPassword')}
              onChange={(password) => set({ password })}
            />
          </View>
          <WalletFacts amount={values.amount} limits={limits} />
          <AgreementTick
            type="qel_follow_agreement"
            agrees={values.agrees}
            onToggle={() => set({ agrees: !values.agrees })}
            error={errors.agrees}
          />
        </>
      )}
    </MoneySheet>
  );
}
