/*
 * Gives the payment sheets of a copy their common frame and parts. MoneySheet waits for the limits
 * held in money and hands them to its children as an argument, so the parts inside take them as a
 * plain prop and need no loading state. The field and its hint count in the signal's currency,
 * while the wallet facts count in dollars.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { Spinner } from '@/components/ui/Spinner';
import { rounded } from '@/core/format/money';

import { AmountField as InvestmentField } from '../../pieces/money/AmountField';
import { limitTexts } from '../../pieces/money/investment';

import { boundsOf, rateOf, toDollars, type CopyLimits } from './copyAmount';
import type { CopyMoney } from './useCopyMoney';

interface MoneySheetProps {
  isOpen: boolean;
  onClose: () => void;
  title: string;
  /** The signal. */
  name: ReactNode;
  submitText: string;
  money: CopyMoney;
  children: (limits: CopyLimits) => ReactNode;
}

/** Asks for the money of a copy, once it is known how much can go there. */
export function MoneySheet({
  isOpen,
  onClose,
  title,
  name,
  submitText,
  money: { limits, isBusy, submit },
  children,
}: MoneySheetProps) {
  function content() {
    // The data is looked at before the status: as long as there are limits, the form stays mounted
    // with what has been typed, whatever a reload is doing.
    if (limits.data) {
      return (
        <SheetForm submitText={submitText} isBusy={isBusy} onSubmit={submit}>
          {children(limits.data)}
        </SheetForm>
      );
    }
    return (
      <View className="h-80 justify-center">
        {limits.status === 'failed' ? <LoadFailedView onRetry={limits.reload} /> : <Spinner />}
      </View>
    );
  }
  return (
    <FormSheet isOpen={isOpen} onClose={onClose} title={title} subtitle={name}>
      {content()}
    </FormSheet>
  );
}

interface AmountFieldProps {
  money: CopyMoney;
  limits: CopyLimits;
  title: string;
  placeholder: string;
}

export function AmountField({ money, limits, ...texts }: AmountFieldProps) {
  // The handler comes after the spread of money.field('amount') and so wins over one of the same
  // name in it. The order of these props matters.
  return (
    <InvestmentField
      {...texts}
      {...money.field('amount')}
      onChangeText={money.setAmount}
      // Whoever presses on must not pay again in the moment when another payment has been made.
      isLocked={money.isBusy}
      currency={limits.currency}
      hint={<FunText limits={limits} />}
    />
  );
}

/** Between which amounts a member can choose. */
function FunText({ limits }: { limits: CopyLimits }) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'funText' });
  // With a minimum of 50 and 30 available there is no range to choose from, so another text is
  // taken. Equal bounds still count as a range, and a missing minimum is 0 here.
  const { minimum, available } = boundsOf(limits);
  return (
    <Text className="mt-1.5 text-xs text-text-700">
      {t(
        minimum > available ? 'signalInvestableWithWallet' : 'investRangeWithWallet',
        limitTexts(boundsOf(limits)),
      )}
    </Text>
  );
}

interface WalletFactsProps {
  amount: string;
  limits: CopyLimits;
}

/** What the amount costs in dollars, and what there is to pay it from. */
export function WalletFacts({ amount, limits }: WalletFactsProps) {
  const { t } = useTranslation('qelDetail');
  // An amount of 400 in USC is divided by 100 and shows as 4.00 USD. An empty one counts as 0, so
  // the list can be drawn before anything is typed.
  const { currency, wallet } = limits;
  return (
    <InfoList
      gap={2}
      viewClassName="mb-4 rounded-lg bg-background-50 p-3"
      data={[
        {
          title: t('amountDeductedFromAccount'),
          value: `${rounded(toDollars(amount, limits))} USD`,
        },
        { title: t('memberWalletBalance'), value: `${rounded(wallet)} USD` },
        {
          title: t('exchangeRate', { rate: rounded(rateOf(limits)), currency }),
          titleClassName: 'max-w-full',
        },
      ]}
    />
  );
}
