import type { CopySubscriptionRecord } from '@/core/api/followCopiesApi';
import type { CopySetupSignal } from '@/core/navigation/routeParams';

/** The copy with its signal's fields, as the set-up form reads them. */
export const toSetupSignal = (copy: CopySubscriptionRecord): CopySetupSignal => ({
  ...copy,
  fee: copy.signal_fee,
  season_fee: copy.signal_season_fee,
  half_year_fee: copy.signal_half_year_fee,
  year_fee: copy.signal_year_fee,
  apply_image: copy.signal_apply_image,
  nickname: copy.user_nickname,
  currency: copy.signal_currency,
  follow_profit_amount: copy.profit ?? 0,
});

/** What the screen for missed positions shows above them. */
export const toReplenishment = (copy: CopySubscriptionRecord) => ({
  copy_id: copy.copy_id,
  signal_id: copy.signal_id,
  signal_name: copy.signal_name,
  signal_apply_image: copy.signal_apply_image,
  signal_currency: copy.signal_currency,
  signal_profit_amount: copy.signal_profit_amount ?? '0.00',
  user_nickname: copy.user_nickname,
  copy_count_ing: copy.copy_count_ing ?? 0,
  copy_count: copy.copy_count ?? 0,
  copy_currency: copy.copy_currency,
  mt_type: copy.mt_type,
  profit: copy.profit,
  earning_rate: copy.earning_rate ?? 0,
});
