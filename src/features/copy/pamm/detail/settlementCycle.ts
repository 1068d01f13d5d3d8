/*
 * Turns a product's settlement period into one translated line: the cycle's name, its day if it
 * has one, and the time.
 */
import type { TFunction } from 'i18next';

import type { PammProduct } from '@/core/api/pammProductsApi';
import { WEEKDAY_KEYS } from '@/core/format/date';
import { isRecord } from '@/core/records';

type Weekday = Exclude<(typeof WEEKDAY_KEYS)[number], ''>;

/** When a product settles, such as "Weekly Friday 22:00:00". */
export function settlementCycle(
  { period_type: type, period_value = [] }: Pick<PammProduct, 'period_type' | 'period_value'>,
  t: TFunction<'pamm'>,
): string {
  // Without a type there is no cycle to name, whatever the values say.
  if (!type) return '-';
  // Servers write an empty list as an empty record.
  const values = [period_value].flat().filter((value) => !isRecord(value));
  const first = values[0] || '1';
  // Index 0 holds an empty key, and a time such as '08:00:00' gives NaN; both end as Monday.
  const day = (WEEKDAY_KEYS[Number(first)] || 'monday') satisfies Weekday;
  const period = 'stepTwoForm.settlementPeriod';
  const weekday = t(`${period}.weekdays.${day}`);
  const cycles: Record<string, [name: string, day?: string]> = {
    days: [t(`${period}.daily`)],
    weeks: [t(`${period}.weekly`), weekday],
    months: [t(`${period}.monthly`), `${first}${t(`${period}.dayUnit`)}`],
    month_end: [t(`${period}.monthlyLastWeek`), weekday],
  };
  const cycle = cycles[type];
  if (!cycle) return type;
  // The last value is the time: ['5', '22:00:00'] with weeks gives "Weekly Friday 22:00:00".
  // Without values the day would be a mere default, so it is left out below.
  if (values.length > 0) return [...cycle, values.at(-1)].join(' ');
  return type === 'days' ? `${cycle[0]} 00:00:00` : cycle[0];
}
