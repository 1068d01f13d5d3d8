import type { TFunction } from 'i18next';

import type { FieldErrors } from '@/components/forms/useFieldErrors';
import {
  bindBank,
  bindWireBank,
  type PayoutKind,
  type WithdrawAccount,
} from '@/core/api/fundingApi';
import type { PassageHeaders } from '@/core/api/securityApi';
import { toExactText } from '@/core/format/searchText';

/** A bank card, or an account for international transfers. */
export type BankKind = Extract<PayoutKind, 'bank' | 'WIT'>;

export interface BankForm {
  realname: string;
  bankName: string;
  cardNumber: string;
  swiftCode: string;
  /** For wire accounts only, as are the remarks. */
  bankAddress: string;
  remarks: string;
}

type Translate = TFunction<'depositType'>;

export const toBankForm = (account: WithdrawAccount | undefined): BankForm => ({
  realname: account?.username ?? '',
  bankName: account?.bank_name ?? '',
  cardNumber: account?.bank_card_no ?? '',
  swiftCode: account?.ifsc ?? '',
  bankAddress: account?.address ?? '',
  remarks: account?.remark ?? '',
});

/** What is wrong with the fields. */
export function checkBankForm(
  form: BankForm,
  kind: BankKind,
  t: Translate,
): FieldErrors<keyof BankForm> {
  const isWire = kind === 'WIT';
  const messages = {
    realname: t('addBankCard.errors.realnameRequired'),
    bankName: t('addBankCard.errors.bankNameRequired'),
    cardNumber: isWire
      ? t('addBankCard.errors.bankAccountRequired')
      : t('addBankCard.errors.cardNumberRequired'),
    swiftCode: t('addBankCard.errors.swiftCodeRequired'),
    ...(isWire && { bankAddress: t('addBankCard.errors.bankAddressRequired') }),
  };
  const broken = Object.entries(messages).filter(([name]) => !form[name as keyof BankForm].trim());
  return Object.fromEntries(broken);
}

/** Adds the account, or changes the one with this id. */
export function bindBankAccount(
  form: BankForm,
  { kind, id }: { kind: BankKind; id?: WithdrawAccount['id'] },
  headers: PassageHeaders | undefined,
) {
  const realname = form.realname.trim();
  const bankName = form.bankName.trim();
  const cardNumber = toExactText(form.cardNumber);
  const swiftCode = toExactText(form.swiftCode);
  if (kind === 'bank') {
    const card = { username: realname, bank_name: bankName, bank_card_no: cardNumber };
    return bindBank({ ...card, ifsc: swiftCode, id }, headers);
  }
  return bindWireBank(
    {
      wire_username: realname,
      wire_bankname: bankName,
      wire_bankaccount: cardNumber,
      wire_swifcode: swiftCode,
      wire_address: form.bankAddress.trim(),
      wire_remark: form.remarks.trim(),
      id,
    },
    headers,
  );
}
