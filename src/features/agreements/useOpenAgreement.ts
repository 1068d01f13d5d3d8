import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { useIsHere } from '@/components/hooks/useIsHere';
import { getSafetyGuaranteeTipInfo } from '@/core/api/accountApi';
import type { Agreement } from '@/core/api/agreementApi';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { tellRefusal } from '@/core/http/client';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { needsIdentity, viewerParams } from './agreement';

/** Opens one agreement at a time, once the server has said how far the member's identity is. */
export function useOpenAgreement() {
  const { navigate } = useAppNavigation();
  const isHere = useIsHere();
  const [opening, setOpening, openingNow] = useSyncedState<Agreement | undefined>(undefined);
  const cancel = () => setOpening(undefined);
  usePageLifecycle(undefined, cancel);

  async function open(agreement: Agreement): Promise<void> {
    if (openingNow.current || !isHere.current) return;
    // A copy stands for this press: after a return the same row can be pressed anew.
    const pressed = { ...agreement };
    const isAwaited = () => openingNow.current === pressed;
    setOpening(pressed);
    try {
      const { data } = await getSafetyGuaranteeTipInfo();
      if (!isAwaited()) return;
      if (needsIdentity(agreement, data)) globalDialogs.kyc.open();
      else navigate('agreementsDetails', viewerParams(agreement));
    } catch (failure) {
      if (isAwaited()) tellRefusal(failure);
    }
    if (isAwaited()) cancel();
  }

  return { opening, open: (agreement: Agreement) => void open(agreement), cancel };
}
