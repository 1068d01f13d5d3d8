import { useEffect, useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { getShareSetting } from '@/core/api/memberApi';
import { cacheInviteCodeFromDeepLink } from '@/core/attribution/inviteAttribution';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { storage } from '@/platform/storage';

interface Invitation {
  code: string;
  /** The code came with a link and cannot be changed. */
  isLocked: boolean;
}

/** The code under which somebody registers: from the link that opened the screen, an earlier one, or typed. */
export function useInvitation(canBeHidden: boolean) {
  const { inviteCode: linkedCode, inviteCodeLocked = false } = useAppRoute('register').params;
  const [invitation, setInvitation] = useState<Invitation>({
    code: linkedCode ?? '',
    isLocked: inviteCodeLocked,
  });
  const { code, isLocked } = invitation;
  const { data: setting } = useLoaded(canBeHidden && isLocked && code ? [code] : null, ([code]) =>
    getShareSetting({ code }),
  );

  useEffect(() => {
    let isCurrent = true;
    async function apply() {
      if (linkedCode) await cacheInviteCodeFromDeepLink(linkedCode);
      const code = linkedCode || (await storage.getItem('invite_code').catch(() => null));
      if (isCurrent && code) setInvitation({ code, isLocked: true });
    }
    void apply();
    return () => {
      isCurrent = false;
    };
  }, [linkedCode]);

  return {
    ...invitation,
    linkedCode,
    /** Some who invite do not want their code to be seen. */
    isHidden: setting?.hidden_share === 1,
    /** Has no effect on a locked code. */
    change: (code: string) =>
      setInvitation((current) => (current.isLocked ? current : { ...current, code })),
  };
}
