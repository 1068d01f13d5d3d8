/** Which business lines the member's country may use. */
export type CountryBusinessPermission = Partial<
  Record<
    | 'direct_trade_enabled'
    | 'smart_copy_enabled'
    | 'standard_copy_enabled'
    | 'external_copy_enabled'
    | 'pamm_copy_enabled'
    | 'deposit_enabled'
    | 'withdraw_enabled'
    | 'external_transfer_enabled',
    number | string | boolean | null
  >
>;

/** A line is refused only by a value that reads as 0; what is not known is allowed. */
const allows =
  (line: keyof CountryBusinessPermission) =>
  (permission?: CountryBusinessPermission | null): boolean => {
    const value = permission?.[line] ?? null;
    return value === null || Number(value) !== 0;
  };

export const isCountryTradeAllowed = allows('direct_trade_enabled');
export const isSmartCopyAllowed = allows('smart_copy_enabled');
export const isStandardCopyAllowed = allows('standard_copy_enabled');
export const isExternalCopyAllowed = allows('external_copy_enabled');
export const isPammCopyAllowed = allows('pamm_copy_enabled');
export const isDepositAllowed = allows('deposit_enabled');
export const isWithdrawAllowed = allows('withdraw_enabled');
export const isExternalTransferAllowed = allows('external_transfer_enabled');
