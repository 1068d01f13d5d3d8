import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { Field } from '@/components/forms/Field';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { AccountSelect } from '@/shared/funding/AccountSelect';
import { CurrencyQuote } from '@/shared/funding/CurrencyExchange';
import { FundPasswordField } from '@/shared/funding/FundPasswordField';

import type { PammMoney } from './usePammMoney';

interface MoneySheetProps {
  isOpen: boolean;
  onClose: () => void;
  texts: Record<
    'title' | 'account' | 'accountNote' | 'fundPassword' | 'converted' | 'submit',
    string
  >;
  money: PammMoney;
  /** Hears when another account is chosen. */
  onAccountChange?: () => void;
  /** The amount. */
  children: ReactNode;
}

/** Asks for what it takes to move money between an account and a product. */
export function MoneySheet({
  isOpen,
  onClose,
  texts,
  money,
  onAccountChange,
  children,
}: MoneySheetProps) {
  const { accounts, exchange, fundPassword, isBusy, setPassword, submit } = money;
  return (
    <FormSheet isOpen={isOpen} onClose={onClose} title={texts.title}>
      <SheetForm submitText={texts.submit} isBusy={isBusy} onSubmit={submit}>
        <Field title={texts.account} fieldClassName="mb-4">
          <AccountSelect
            accounts={{
              ...accounts,
              pick(account) {
                accounts.pick(account);
                onAccountChange?.();
              },
            }}
            title={texts.account}
            disabled={isBusy}
          />
          <Text className="mt-1.5 text-xs text-text-700">{texts.accountNote}</Text>
        </Field>
        {children}
        <View className="mb-4">
          <FundPasswordField ref={fundPassword} title={texts.fundPassword} onChange={setPassword} />
        </View>
        <CurrencyQuote
          {...exchange}
          title={texts.converted}
          formatConvertedAmount={exchange.quote.formatAmount}
          className="bg-background-50"
        />
      </SheetForm>
    </FormSheet>
  );
}
