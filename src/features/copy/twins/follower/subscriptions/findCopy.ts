import { findRow } from '@/core/api/findRow';
import type { FollowApi } from '@/core/api/followApi';
import type { CopySubscriptionRecord } from '@/core/api/followCopiesApi';
import type { Id } from '@/core/api/shapes';

/** A copy of the member as it is now, among those that run (1) or have ended (-1). */
export const findCopy = (
  api: FollowApi,
  copyId: Id,
  status: 1 | -1,
): Promise<CopySubscriptionRecord | undefined> =>
  findRow(
    (page) => api.getCopies({ ...page, status }),
    ({ copy_id }) => copy_id,
    ({ copy_id }) => String(copy_id) === String(copyId),
  );
