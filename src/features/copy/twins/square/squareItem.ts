import type { CopySignalListItem } from '@/core/api/followSignalsApi';

import type { SignalSquareItem } from '../../pieces/square/SignalSquareItem';

/** What names a signal; those that a search finds can have other names for everything. */
export const signalIdOf = ({ signal_id, uuid }: CopySignalListItem) => signal_id || uuid || '';

/** A signal as all lists show it. */
export const squareItemOf = (signal: CopySignalListItem): SignalSquareItem => ({
  uuid: signalIdOf(signal),
  pamm_name: signal.signal_name || signal.pamm_name,
  profile_photo: signal.apply_image || signal.profile_photo,
  total_earning_rate: signal.earning_rate,
  earning_days: signal.earning_days,
});
