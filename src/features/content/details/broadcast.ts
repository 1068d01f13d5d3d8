import type { LiveDetail } from '@/core/api/contentApi';

type Status = 'notStarted' | 'live' | 'ended' | 'unknown';

const STATUSES: Record<number, Status | undefined> = { 1: 'notStarted', 2: 'live', 3: 'ended' };

export const statusOf = ({ zhibo_status }: LiveDetail): Status =>
  STATUSES[Number(zhibo_status)] ?? 'unknown';

/** Where a recording plays, with the passcode that its page would ask for. */
function recordingAddress(files: LiveDetail['recording_files']): string | undefined {
  const { share_url: address, recording_play_passcode: passcode } = files ?? {};
  if (!address || !passcode) return address;
  return `${address}${address.includes('?') ? '&' : '?'}pwd=${passcode}`;
}

interface BroadcastLink {
  text: 'joinLive' | 'replayVideo';
  address?: string;
}

/** Broadcasts are watched outside the app: while they are on, and later as a recording. */
export function linkOf(broadcast: LiveDetail): BroadcastLink | undefined {
  switch (statusOf(broadcast)) {
    case 'live':
      return { text: 'joinLive', address: broadcast.join_url };
    case 'ended':
      return { text: 'replayVideo', address: recordingAddress(broadcast.recording_files) };
    default:
      return undefined;
  }
}
