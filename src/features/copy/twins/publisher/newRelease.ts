import { readDecimal } from '@/components/forms/decimalText';
import type { FieldErrors } from '@/components/forms/useFieldErrors';
import type { FollowAccount } from '@/core/api/accountApi';
import type { NewSignal } from '@/core/api/followPublisherApi';
import type { Numeric } from '@/core/trading/types';

import { NO_RATIOS, toShares, typedNumber, type Ratios } from '../../pieces/publish/ratios';
import type { Profile } from '../../pieces/publish/useReviewedForm';

/** In dollars, by how long a subscription lasts. */
export const PRICES = ['fee', 'season_fee', 'half_year_fee', 'year_fee'] as const;

export interface ReleaseValues extends Profile, Ratios, Record<(typeof PRICES)[number], string> {
  /** The one to be copied, once the member has chosen it. */
  account: FollowAccount | undefined;
  isOvert: 0 | 1;
}

export const NEW_RELEASE: ReleaseValues = {
  ...NO_RATIOS,
  account: undefined,
  name: '',
  desc: '',
  photo: '',
  isOvert: 1,
  fee: '',
  season_fee: '',
  half_year_fee: '',
  year_fee: '',
};

type Needed = 'account' | keyof Profile | (typeof PRICES)[number];

/** What is said of each field that is not filled in. */
export function findMissing(
  values: ReleaseValues,
  messages: Record<Needed, string>,
): FieldErrors<Needed> {
  const isThere = (name: Needed): boolean => {
    if (name === 'account') return values.account !== undefined;
    if (name === 'name' || name === 'desc' || name === 'photo') return values[name].trim() !== '';
    return Number(readDecimal(values[name])) > 0;
  };
  return Object.fromEntries(
    Object.entries(messages).filter(([name]) => !isThere(name as Needed)),
  ) as FieldErrors<Needed>;
}

/** What the form says, as the server takes it. */
export function toNewSignal(values: ReleaseValues, check_content_result: 1 | 2): NewSignal {
  const { account } = values;
  const { commission_value, ...shares } = toShares(values);
  const prices = Object.fromEntries(PRICES.map((name) => [name, typedNumber(values[name])]));
  return {
    ...(prices as Record<(typeof PRICES)[number], Numeric>),
    server_name: account!.server_name,
    loginid: account!.loginid,
    name: values.name,
    desc: values.desc,
    photo: values.photo,
    is_overt: values.isOvert,
    fee_type: 1,
    ...shares,
    invite_config: commission_value.map(({ level, value }) => ({ level: Number(level), value })),
    check_content_result,
  };
}
