import type { Dayjs } from 'dayjs';
import type { ReactElement } from 'react';

import { lastDays } from '@/components/forms/dateRange';

import type { Days } from '../pieces/dateRules';

import { AssetsCard } from './cards/AssetsCard';
import { CustomersCard } from './cards/CustomersCard';
import { FundsCard } from './cards/FundsCard';
import { RebatesCard } from './cards/RebatesCard';
import { TradesCard } from './cards/TradesCard';
import { ActiveMembers } from './charts/ActiveMembers';
import { Rebates } from './charts/Rebates';
import { SymbolVolumes } from './charts/SymbolVolumes';

interface Section {
  title:
    | 'accountStatistics'
    | 'commissionStats'
    | 'customerStats'
    | 'tradeVolumeStats'
    | 'fundStatistics';
  /** False where the figures are those of this moment. */
  hasDays: boolean;
  /** The days that the figures are of until others are chosen; without them, all. */
  firstDays?: (today: Dayjs) => Days;
  draw: (days: Days) => ReactElement;
}

/** What the dashboard tells of, one section at a time. */
export const SECTIONS: readonly Section[] = [
  { title: 'accountStatistics', hasDays: false, draw: () => <AssetsCard /> },
  {
    title: 'commissionStats',
    hasDays: true,
    draw: (days) => (
      <>
        <RebatesCard days={days} />
        <Rebates />
      </>
    ),
  },
  {
    title: 'customerStats',
    hasDays: true,
    draw: (days) => (
      <>
        <CustomersCard days={days} />
        <ActiveMembers />
      </>
    ),
  },
  {
    title: 'tradeVolumeStats',
    hasDays: true,
    firstDays: (today) => lastDays(30, today),
    draw: (days) => (
      <>
        <TradesCard days={days} />
        <SymbolVolumes days={days} />
      </>
    ),
  },
  { title: 'fundStatistics', hasDays: true, draw: (days) => <FundsCard days={days} /> },
];
