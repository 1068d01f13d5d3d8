import { orDash } from '@/core/format/orDash';
import { i18n } from '@/core/i18n';
import type { FollowType } from '@/core/pendingNavigation';

/*
 * The words that all copy products share. Each call reads them anew, in the language that holds by
 * then.
 */

/** A tab of the copy hub. The last two are web pages of their own. */
export interface TradeMode {
  label: string;
  value: FollowType | 'ProfessionalPAMM' | 'ProfessionalCopy';
}

export const getTradeModes = (): [TradeMode, ...TradeMode[]] => [
  { value: 'QEL', label: i18n.t('followTrade:tradeModes.smartCopyTrading') },
  { value: 'PAMM', label: i18n.t('followTrade:tradeModes.pamm') },
  { value: 'OriginPlatform', label: i18n.t('followTrade:tradeModes.standardMT4MT5') },
  { value: 'SpanPlatform', label: i18n.t('followTrade:tradeModes.spanPlatform') },
  { value: 'ProfessionalPAMM', label: i18n.t('followTrade:tradeModes.professionalPamm') },
  { value: 'ProfessionalCopy', label: i18n.t('followTrade:tradeModes.professionalCopy') },
];

/** The first one for whatever is none. */
export function getTradeMode(value?: string): TradeMode {
  const modes = getTradeModes();
  return modes.find((mode) => mode.value === value) ?? modes[0];
}

type StatusName = 'all' | 'ongoing' | 'stopping' | 'stopped' | 'cancelled' | 'pending' | 'rejected';

export interface StatusOption {
  label: string;
  /** An empty text filters nothing. */
  value: number | '';
}

const option = (value: StatusOption['value'], name: StatusName): StatusOption => ({
  value,
  label: i18n.t(`followTrade:status.${name}`),
});

/** Of copies. */
export const getStatusOptions = (): StatusOption[] => [
  option('', 'all'),
  option(1, 'ongoing'),
  option(2, 'stopping'),
  option(3, 'stopped'),
];

export const getStatus = (status?: unknown): Partial<StatusOption> =>
  getStatusOptions().find(({ value }) => value === Number(status)) ?? {
    label: i18n.t('followTrade:status.ongoing'),
  };

/** Of published signals. */
export const getReleaseStatusOptions = (): StatusOption[] => [
  option('', 'all'),
  option(-1, 'cancelled'),
  option(0, 'pending'),
  option(9, 'ongoing'),
  option(2, 'rejected'),
];

/** A number: as text it finds nothing. */
export const getReleaseStatus = (status?: unknown): StatusOption | undefined =>
  getReleaseStatusOptions().find(({ value }) => value === status);

export interface CopyTradingMode {
  id: number;
  title: string;
  details: { title: string; content: string }[];
}

const COMMON_DETAILS = ['profitSharingCycle', 'stopProfitLoss'] as const;

const HELP = [
  ['qel', ['modeAndAdvantages', ...COMMON_DETAILS, 'followDirection']],
  ['originPlatform', ['modeAndAdvantages', ...COMMON_DETAILS, 'followMethod']],
  ['spanPlatform', ['profitSharingMode', ...COMMON_DETAILS, 'followMethod']],
  ['pamm', ['modeAndAdvantages', ...COMMON_DETAILS, 'followMethod']],
] as const;

/** What the help of the copy hub says of each product. */
export function getCopyTradingModes(): CopyTradingMode[] {
  // Each product has its own details, so that not every pair of the two keys exists.
  const read = (key: string) =>
    i18n.t(`followTrade:copyTradingModes.${key}` as 'followTrade:status.all');
  return HELP.map(([mode, details], index) => ({
    id: index + 1,
    title: read(`${mode}.title`),
    details: details.map((detail) => ({
      title: read(`${mode}.details.${detail}`),
      content: read(`${mode}.details.${detail}Content`),
    })),
  }));
}

const UNITS = ['seconds', 'minutes', 'hours', 'days', 'weeks', 'months', 'years'] as const;

/** What the settlement periods of a signal are counted in. */
export function getPeriodUnit(unit: string): string {
  if (unit === 'month_end') return i18n.t('pamm:stepTwoForm.settlementPeriod.monthlyLastWeek');
  const named = UNITS.find((one) => one === unit);
  return named ? i18n.t(`timeUnits.${named}`) : unit;
}

/** "Level 1" to "Level 5"; further ones are numbered the other way round. */
export function getLevelText(level: number | string): string {
  const named = ([1, 2, 3, 4, 5] as const).find((one) => one === Number(level));
  return named
    ? i18n.t(`qelRelease:levels.level${named}`)
    : orDash`${level}${i18n.t('qelRelease:levels.suffix')}`;
}
