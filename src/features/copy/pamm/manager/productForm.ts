import { readDecimal } from '@/components/forms/decimalText';
import type { FieldErrors } from '@/components/forms/useFieldErrors';
import type { PammPublishRequest } from '@/core/api/pammPublishApi';

import { NO_RATIOS, toShares, typedNumber, type Ratios } from '../../pieces/publish/ratios';
import type { Profile } from '../../pieces/publish/useReviewedForm';
import type { NewAccount } from '../../pieces/publish/wizard/useAccountStep';

export interface ProductValues extends Profile, Ratios {
  /** 1: everybody finds the product; 0: it is reached by links alone. */
  isOvert: 0 | 1;
  /** Percent of the profit. */
  performanceFee: string;
  /** Percent for a year; it can stay empty. */
  managementFee: string;
  /** How often it settles, by the server's name. */
  cycle: string;
  showsTrades: boolean;
}

export const NEW_PRODUCT: ProductValues = {
  ...NO_RATIOS,
  name: '',
  desc: '',
  photo: '',
  isOvert: 1,
  performanceFee: '',
  managementFee: '',
  cycle: '',
  showsTrades: false,
};

/** Percent. */
const PERFORMANCE = { min: 1, max: 50 };
const MANAGEMENT = { min: 0, max: 100 };

const isWithin = (text: string, { min, max }: typeof PERFORMANCE): boolean =>
  Number(readDecimal(text)) >= min && Number(readDecimal(text)) <= max;

const NEEDED = ['name', 'desc', 'photo', 'performanceFee', 'cycle'] as const;
type Needed = (typeof NEEDED)[number];
type Messages = Record<Needed | 'performanceRange' | 'managementRange', string>;

/** What is wrong with the fields, apart from the shares of sharers and inviters. */
export function checkProduct(
  values: ProductValues,
  messages: Messages,
): FieldErrors<Needed | 'managementFee'> {
  const { performanceFee, managementFee } = values;
  const found: ReturnType<typeof checkProduct> = {};
  for (const name of NEEDED) if (!values[name].trim()) found[name] = messages[name];
  if (performanceFee && !isWithin(performanceFee, PERFORMANCE)) {
    found.performanceFee = messages.performanceRange;
  }
  if (managementFee && !isWithin(managementFee, MANAGEMENT)) {
    found.managementFee = messages.managementRange;
  }
  return found;
}

/** What the two steps say, as the server takes it. */
export const toNewProduct = (
  account: NewAccount,
  values: ProductValues,
  check_content_result: 1 | 2,
): PammPublishRequest => ({
  ...account,
  name: values.name,
  description: values.desc,
  profile_photo: values.photo,
  is_overt: values.isOvert,
  performace_fee: typedNumber(values.performanceFee),
  management_fee: typedNumber(values.managementFee),
  ...toShares(values),
  minimum_deposit: 0,
  settle_interval_type: values.cycle,
  trade_visible_status: values.showsTrades ? 1 : 0,
  check_content_result,
});
