/*
 * Shows inputs for lots, prices, days and months, and cards for a sample transfer. Steppers,
 * Filters and Wheels each hold their value in state and hand it straight back to the control.
 * Movements passes a pressed card's record to one shared details view through a ref. The Deposits
 * group comes from a neighbouring module and is placed last.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';

import { lastDays } from '@/components/forms/dateRange';
import { DateRangeButton } from '@/components/forms/DateRangeButton';
import { SubtractPlus } from '@/components/forms/DecimalStepper';
import { Wheel } from '@/components/forms/Wheel';
import type { MoneyChangeRecord } from '@/core/trading/types';
import { MovementCard } from '@/shared/funding/MovementCard';
import { MovementDetails, type MovementDetailsRef } from '@/shared/funding/MovementDetails';

import { Group } from '../Group';

import { Deposits } from './deposit';

function Steppers() {
  // Either a number or an empty string, so code that compares it must rule out the string first,
  // as hasError does for the price below.
  const [lots, setLots] = useState<number | ''>(0.1);
  const [price, setPrice] = useState<number | ''>(1.1011);
  // The price turns to its error state below 1.1: 1.09999 is marked, 1.1 itself is not.
  return (
    <Group title="Steppers">
      <SubtractPlus aria-label="Lots" value={lots} min={0.01} max={100} onChange={setLots} />
      <Text className="text-xs text-text-500">{`From 0.01 to 100. What counts: ${lots}`}</Text>
      <SubtractPlus
        aria-label="Price"
        value={price}
        digits={5}
        step={0.00001}
        hasError={price !== '' && price < 1.1}
        onChange={setPrice}
      />
    </Group>
  );
}

/**
 * The figures fit together and should be changed together: 11250.50 less 1250.5 leaves 10000.00,
 * and 1250.5 at a rate of 100 arrives as 125050. Amounts come as strings or numbers, as the type
 * allows both here.
 */
const TRANSFER: MoneyChangeRecord = {
  id: 1,
  type_id: 20250314,
  type_txt_trans: 'Transfer',
  status: 'finish',
  status_trans: 'Completed',
  direction: 0,
  from_txt: 'MT5-88001234',
  to_txt: 'Wallet-10001',
  from_member_id: null,
  to_member_id: '0',
  from_nickname: 'Ann Trader',
  from_member_desc: 'Self',
  to_member_desc: 'Platform',
  from_currency: 'USD',
  to_currency: 'USC',
  from_amount_change: '-1250.5',
  to_amount_change: '125050',
  from_amount_old: '11250.50',
  to_amount_old: 0,
  from_amount_new: '10000.00',
  to_amount_new: '125050',
  exchange_rate_value: '100',
  create_time: 1741950000,
  update_time: 1741950600,
  memo: 'Moved at the request of the member',
};

function Movements() {
  const details = useRef<MovementDetailsRef>(null);
  // Both cards open the same details view, which receives whichever record was pressed, so the
  // rejected copy needs no view of its own.
  const open = (record: MoneyChangeRecord) => details.current?.open(record);
  return (
    <Group title="Money movements">
      <MovementCard record={TRANSFER} scope="member" onPress={open} />
      <MovementCard
        record={{ ...TRANSFER, direction: 1, status: 'reject', status_trans: 'Rejected' }}
        scope="account"
        onPress={open}
      />
      <MovementDetails ref={details} scope="member" />
    </Group>
  );
}

function Filters() {
  // The function form makes lastDays run on the first render only, not on each one.
  const [range, setRange] = useState(() => lastDays(30));
  return (
    <Group title="Days of a filter">
      <DateRangeButton
        range={range}
        onChange={setRange}
        placeholder="Select Date"
        className="self-start"
      />
    </Group>
  );
}

/**
 * Runs backwards from 2026 to 1927, so a higher index is an earlier year.
 */
const YEARS = Array.from({ length: 100 }, (_, index) => String(2026 - index));
const MONTHS = Array.from({ length: 12 }, (_, index) => String(index + 1).padStart(2, '0'));

function Wheels() {
  // State holds positions and not values: index 18 is 2008 and month index 11 is 12, so the text
  // first reads 2008-12.
  const [year, setYear] = useState(18);
  const [month, setMonth] = useState(11);
  return (
    <Group title="Wheels">
      <Text className="text-center text-sm text-text-900">{`${YEARS[year]}-${MONTHS[month]}`}</Text>
      <View className="flex-row">
        <Wheel aria-label="Year" items={YEARS} selectedIndex={year} onSelect={setYear} />
        <Wheel
          aria-label="Month"
          items={MONTHS}
          selectedIndex={month}
          onSelect={setMonth}
          look="drum"
        />
      </View>
    </Group>
  );
}

/** Lots, prices, amounts and what happens to money. */
export function MoneySection() {
  return (
    <>
      <Steppers />
      <Filters />
      <Wheels />
      <Movements />
      <Deposits />
    </>
  );
}
