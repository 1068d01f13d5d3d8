import { Decimal } from 'decimal.js';
import type { TFunction } from 'i18next';

import type { FieldErrors } from '@/components/forms/useFieldErrors';
import { readAmount } from '@/core/format/amount';
import { tryDecimal } from '@/core/trading/decimal';
import type { FundingAccountOption } from '@/shared/funding/fundingAccounts';
import { isEmailAddress } from '@/shared/security/emailAddress';

/** "1" goes to another account of the member, "2" to another member. */
export type TransferTab = '1' | '2';

export interface TransferForm {
  tab: TransferTab;
  source: FundingAccountOption | undefined;
  /** In tab "1". */
  target: FundingAccountOption | undefined;
  /** In tab "2", as the e-mail address. */
  toaccount: string;
  toemail: string;
  amount: string;
  password: string;
}

export type TransferField =
  'source' | 'targetAccountId' | 'toaccount' | 'toemail' | 'amount' | 'password';

type Translate = TFunction<'transfer'>;

const DIGITS = 6;

function targetError({ source, target }: TransferForm, t: Translate): string | undefined {
  if (!target) return t('transfer.errors.selectToAccount');
  // Two accounts can share a login, but not a row.
  return target.value === source?.value ? t('transfer.errors.sameAccount') : undefined;
}

function emailError({ toemail }: TransferForm, t: Translate): string | undefined {
  if (!toemail) return t('transfer.errors.toEmailRequired');
  return isEmailAddress(toemail) ? undefined : t('transfer.errors.invalidEmail');
}

function amountError({ amount, source }: TransferForm, t: Translate): string | undefined {
  const sum = tryDecimal(() => new Decimal(amount));
  if (!sum) return t('transfer.errors.amountRequired');
  if (!sum.isPositive() || sum.isZero()) return t('transfer.errors.amountGreaterThanZero');
  const available = readAmount(source?.available);
  return available && sum.gt(available) ? t('transfer.errors.insufficientBalance') : undefined;
}

function passwordError({ password }: TransferForm, t: Translate): string | undefined {
  if (!password) return t('transfer.errors.fundPasswordRequired');
  return password.length < DIGITS ? t('transfer.errors.fundPasswordMinLength') : undefined;
}

/** What is wrong with the fields that the tab shows. */
export const checkTransfer = (form: TransferForm, t: Translate): FieldErrors<TransferField> => ({
  source: form.source ? undefined : t('transfer.placeholders.selectFromAccount'),
  ...(form.tab === '1'
    ? { targetAccountId: targetError(form, t) }
    : {
        toaccount: form.toaccount.trim() ? undefined : t('transfer.errors.toAccountRequired'),
        toemail: emailError(form, t),
      }),
  amount: amountError(form, t),
  password: passwordError(form, t),
});
