import type { WorkOrderAccount, WorkOrderOption } from '@/core/api/workOrderApi';
import { toLatinDigits } from '@/core/format/latinDigits';
import type { UploadedFileItem } from '@/core/upload/prepareFile';

export const addressesOf = (files: readonly UploadedFileItem[]): string[] =>
  files.flatMap(({ file_path }) => file_path ?? []);

/** The urgency that holds until the member chooses one. */
export const findDefaultUrgency = (options: readonly WorkOrderOption[]) =>
  options.find(({ value }) => String(value) === '2') ??
  options.find((option) => option.default || option.isDefault || option.is_default) ??
  options[1] ??
  options[0];

export const filterOrderNumber = (typed: string): string =>
  toLatinDigits(typed).replace(/[^A-Za-z0-9]/g, '');

export interface AccountOption {
  /** The login. */
  label: string;
  value: string;
  /** The platform, such as "MT5". */
  type: string;
}

export function toAccountOptions(accounts: readonly WorkOrderAccount[]): AccountOption[] {
  const options = accounts.map(({ label, value }) => ({
    label: value.split('-')[1] ?? value,
    value,
    type: label.split('-')[0] ?? '',
  }));
  const names = options.map(({ type, label }) => `${type} ${label}`);
  // Two servers can give the same login: then the whole names tell the accounts apart.
  return options.map((option, index) => {
    const isShared = names.indexOf(names[index]!) !== names.lastIndexOf(names[index]!);
    return isShared ? { ...option, type: accounts[index]!.label, label: option.value } : option;
  });
}
