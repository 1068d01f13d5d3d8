import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { acceptDecimal } from '@/components/forms/decimalText';
import { Field } from '@/components/forms/Field';
import { InfoList } from '@/components/lists/InfoList';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { Spinner } from '@/components/ui/Spinner';
import { rounded } from '@/core/format/money';

import { UnitField } from '../../pieces/publish/UnitField';

import { balanceOf, rateOf, toDollars, type CopyLimits } from './copyAmount';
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
    <FormSheet
      isOpen={isOpen}
      // Whoever pays has to hear what becomes of it.
      onClose={() => !isBusy && onClose()}
      title={title}
      subtitle={name}
    >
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

export function AmountField({ money, limits, title, placeholder }: AmountFieldProps) {
  const { value, error, onFocus } = money.field('amount');
  return (
    <Field title={title} error={error} fieldClassName="mb-4">
      <UnitField
        value={value}
        onChangeText={money.setAmount}
        onFocus={onFocus}
        error={error}
        unit={limits.currency}
        aria-label={title}
        placeholder={placeholder}
        filter={(typed) => acceptDecimal(typed, 2, value) ?? value}
      />
      {!error && <FunText limits={limits} />}
    </Field>
  );
}

/** Between which amounts a member can choose. */
function FunText({ limits }: { limits: CopyLimits }) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'funText' });
  const { currency, minimum = 0, available } = limits;
  const amounts = {
    currency,
    min: rounded(limits.minimum),
    max: rounded(available),
    wallet: rounded(balanceOf(limits).toNumber()),
  };
  return (
    <Text className="mt-1.5 text-xs text-text-700">
      {t(minimum > available ? 'signalInvestableWithWallet' : 'investRangeWithWallet', amounts)}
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
