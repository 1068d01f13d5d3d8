/*
 * Checks how the texts for level and ratio follow the relation of a copy, and how followers are
 * counted with and without figures from the server.
 */
import type { ShareInviteRecord } from '@/core/api/smartCopySharesApi';

import { countBrought, getProfitSharingRatio, getShareInviteLevelText } from './sharedCopy';

const copy = (part: Partial<ShareInviteRecord>): ShareInviteRecord => ({ copy_id: 1, ...part });

test.each<[Partial<ShareInviteRecord>, string, string]>([
  [{ is_share_or_invite: 3, share_level: 2, share_rate: 10 }, 'L2/L0', '10%/--'],
  [{ is_share_or_invite: '2', invite_level: 1, invite_rate: '5', share_rate: 9 }, 'L1', '5%'],
  [{ is_share_or_invite: 1, share_rate: 0 }, 'L0', '0%'],
  [{}, 'L0', '--'],
])('on %j the member earns by %s with %s', (part, level, ratio) => {
  expect([getShareInviteLevelText(copy(part)), getProfitSharingRatio(copy(part))]).toEqual([
    level,
    ratio,
  ]);
});

// Copies 1 and 2 share member 7 and the third is told apart by its nickname, which makes two
// followers. Only copy 2 has the status 1, so one is current.
test('counts each follower once where the server has no counts', () => {
  const copies = [
    copy({ copy_id: 1, copy_member_id: 7, m_status: 3 }),
    copy({ copy_id: 2, copy_member_id: 7, m_status: '1' }),
    copy({ copy_id: 3, nickname: 'Esther' }),
  ];
  // A count of 0 is treated like a missing one, so the list decides.
  expect(countBrought({ develop_member_count: 0 }, copies)).toEqual({ all: 2, current: 1 });
  expect(
    countBrought({ develop_member_count: '9', current_subscribe_member_count: 4 }, copies),
  ).toEqual({ all: 9, current: 4 });
});
