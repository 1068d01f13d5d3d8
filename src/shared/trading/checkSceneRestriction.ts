import { checkSceneRestrictions, type SceneRestriction } from '@/core/api/publicApi';
import { showInfoDialog } from '@/core/events';
import { timestampToFullDateTime } from '@/core/format/date';
import type { RequestOptions } from '@/core/http/client';
import type { Numeric } from '@/core/trading/types';

export type Scene = 'disable_trade' | 'disable_deposit' | 'disable_withdraw';

export const explainRestriction = ({ type_name, remark, operation_time }: SceneRestriction): void =>
  showInfoDialog({
    title: type_name,
    content: remark,
    timer: operation_time ? timestampToFullDateTime(operation_time) : undefined,
  });

/**
 * Whether an account may do this, or the member when none is given. A bar is explained in a dialog.
 * Rejects when the server does not say.
 */
export async function checkSceneRestriction(
  type: Scene[],
  serverId?: Numeric,
  loginid?: Numeric,
  email?: string,
  options?: RequestOptions,
): Promise<boolean> {
  const query = { type, loginid, server_id: serverId || undefined, email: email || undefined };
  const { data } = await checkSceneRestrictions(query, options);
  if (!data.is_banned) return true;
  explainRestriction(data);
  return false;
}
