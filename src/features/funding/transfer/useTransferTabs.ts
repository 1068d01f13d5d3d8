import { useRef, useState } from 'react';

import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { useIsHere } from '@/components/hooks/useIsHere';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { getWithdrawLimit, type WithdrawLimit } from '@/shared/funding/withdrawLimit';

import type { TransferTab } from './transferRules';

/** The two tabs. Transfers to other members can be barred in a country, or for a while. */
export function useTransferTabs(onInternal: () => void) {
  const { externalTransferAllowed, fetchCountryBusinessPermission } =
    useCountryBusinessPermission();
  usePageLifecycle(() => void fetchCountryBusinessPermission());
  const [tab, setTab] = useState<TransferTab>('1');
  const [isChecking, setChecking, isCheckingNow] = useSyncedState(false);
  const [wasRefused, setRefused] = useState(false);
  const [limit, setLimit] = useState<WithdrawLimit>();
  const wanted = useRef<TransferTab>('1');
  const isHere = useIsHere();

  async function mayEnter(): Promise<boolean> {
    if (!externalTransferAllowed) {
      setRefused(true);
      return false;
    }
    const limit = await getWithdrawLimit();
    if (limit.seconds <= 0) return true;
    if (isHere.current && wanted.current === '2') setLimit(limit);
    return false;
  }

  async function enterExternal(): Promise<void> {
    if (isCheckingNow.current) return;
    setChecking(true);
    // What cannot be asked now the server judges when the money is sent.
    const isAllowed = await mayEnter().catch(() => true);
    setChecking(false);
    if (isAllowed && wanted.current === '2') setTab('2');
  }

  return {
    tab,
    isChecking,
    /** The member's country allows no transfers to others, and the member has asked for one. */
    isBarred: !externalTransferAllowed && (wasRefused || tab === '2'),
    limit,
    closeLimit: () => setLimit(undefined),
    open(next: TransferTab): void {
      wanted.current = next;
      if (next === '2') return void enterExternal();
      setTab('1');
      setRefused(false);
      onInternal();
    },
  };
}
