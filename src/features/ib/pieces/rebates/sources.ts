/** What rebates come from: trading, copies or managed accounts, by the server's codes. */
export const REBATE_SOURCES = [
  {
    key: '0',
    title: 'commissionDetails.filters.trading',
    details: 'commissionDetails.detail.trading',
  },
  { key: '1', title: 'commissionDetails.filters.copy', details: 'commissionDetails.detail.copy' },
  { key: '2', title: 'commissionDetails.filters.pamm', details: 'commissionDetails.detail.pamm' },
] as const;

export type RebateSource = (typeof REBATE_SOURCES)[number]['key'];

/** Any other code is that of managed accounts. */
export const rebateSourceOf = (code: string | number | undefined): RebateSource =>
  REBATE_SOURCES.find(({ key }) => key === String(code ?? '0'))?.key ?? '2';

export const detailsTitleOf = (source: RebateSource) => REBATE_SOURCES[Number(source)]!.details;

/** How the receiver comes to earn it. */
export function rebateTypeOf(pattern: string | number) {
  const types = { 0: 'internal', 1: 'external' } as const;
  return `commissionDetails.commissionTypes.${types[Number(pattern) as 0 | 1] ?? 'referral'}` as const;
}
