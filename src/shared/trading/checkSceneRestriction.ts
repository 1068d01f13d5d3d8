import { checkSceneRestrictions, type SceneRestriction } from '@/core/api/publicApi';
import { showInfoDialog } from '@/core/events';
import { timestampToFullDateTime } from '@/core/format/date';
import type { Numeric } from '@/core/trading/types';

export type Scene = 'disable_trade' | 'disable_deposit' | 'disable_withdraw';

export const explainRestriction = ({ type_name, remark, operation_time }: SceneRestriction): void =>
  showInfoDialog({
    title: type_name,
    content: remark,
    timer: operation_time ? timestampToFullDateTime(operation_time) : undefined,
  });

/** Gives the way to explain what an account is barred from, if it is. Rejects when the server does not say. */
export async function findRestriction(
  ...query: Parameters<typeof checkSceneRestrictions>
): Promise<(() => void) | undefined> {
  const { data } = await checkSceneRestrictions(...query);
  return data.is_banned ? () => explainRestriction(data) : undefined;
}

/**
 * Whether an account may do this, or the member when none is given. A bar is explained in a dialog.
 * Rejects when the server does not say.
 */
export async function checkSceneRestriction(
  type: Scene[],
  serverId?: Numeric,
  loginid?: Numeric,
  email?: string,
): Promise<boolean> {
  const query = { type, loginid, server_id: serverId || undefined, email: email || undefined };
  const explain = await findRestriction(query);
  explain?.();
  return !explain;
}
