import type { TFunction } from 'i18next';

/** Words stand apart from their figure, also where the text of the unit begins without a blank. */
export const withUnit = (figure: string | number, unit: string): string =>
  `${figure}${unit.split(' ')[0]!.length > 2 ? ' ' : ''}${unit}`;

/** What was traded, in lots and in millions. */
export const volumePair = (
  t: TFunction<'ibReport'>,
  lots: string | number,
  millions: string | number,
): string =>
  withUnit(lots, t('commissionReport.stats.volumeUnit')) +
  withUnit(millions, t('commissionReport.stats.amountUnit'));
