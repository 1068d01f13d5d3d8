import { useEffect, useState } from 'react';

import { getShareSetting } from '@/core/api/memberApi';
import { cacheInviteCodeFromDeepLink } from '@/core/attribution/inviteAttribution';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { storage } from '@/platform/storage';

interface Invitation {
  code: string;
  /** The code came with a link and cannot be changed. */
  isLocked: boolean;
}

/** Some who invite do not want their code to be seen. */
const isCodeHidden = (code: string): Promise<boolean> =>
  getShareSetting({ code }).then(
    ({ data }) => data?.hidden_share === 1,
    () => false,
  );

/** The code under which somebody registers: from the link that opened the screen, an earlier one, or typed. */
export function useInvitation(canBeHidden: boolean) {
  const { inviteCode: linkedCode, inviteCodeLocked = false } = useAppRoute('register').params;
  const [invitation, setInvitation] = useState<Invitation>({
    code: linkedCode ?? '',
    isLocked: inviteCodeLocked,
  });
  const [isHidden, setHidden] = useState(false);

  useEffect(() => {
    let isCurrent = true;
    async function apply() {
      if (linkedCode) await cacheInviteCodeFromDeepLink(linkedCode);
      const code = linkedCode || (await storage.getItem('invite_code').catch(() => null));
      if (!isCurrent || !code) return;
      setInvitation({ code, isLocked: true });
      const hidden = canBeHidden && (await isCodeHidden(code));
      if (isCurrent) setHidden(hidden);
    }
    void apply();
    return () => {
      isCurrent = false;
    };
  }, [linkedCode, canBeHidden]);

  return {
    ...invitation,
    linkedCode,
    isHidden,
    /** Has no effect on a locked code. */
    change: (code: string) =>
      setInvitation((current) => (current.isLocked ? current : { ...current, code })),
  };
}
