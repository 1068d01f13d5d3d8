/*
 * Asks the server for the ban time, puts it in the store and then opens a confirmation. Confirming
 * turns the state busy and shows the verification, whose `onOpen` closes the confirmation again;
 * its `onSuccess` goes to the caller.
 */
import { useState, type RefObject } from 'react';

import { useIsHere } from '@/components/hooks/useIsHere';
import type { SecurityVerificationRef } from '@/components/security/SecurityVerification';
import { getRiskV2ParamsApi } from '@/core/api/securityApi';
import { hideLoading, showLoading } from '@/core/events';
import { tellRefusal } from '@/core/http/client';
import { useAppDispatch } from '@/store/hooks';
import { setBanTime } from '@/store/slice/AuthSlice';

const SCENE = 'update_email';

/** The way to the sheet for a new address: what the change will bar, then the verification. */
export function useEmailChange(
  verification: RefObject<SecurityVerificationRef | null>,
  onVerified: (passage_key?: string) => void,
) {
  const dispatch = useAppDispatch();
  const isHere = useIsHere();
  const [confirmation, setConfirmation] = useState<'closed' | 'open' | 'busy'>('closed');
  const close = () => setConfirmation('closed');

  async function getBanTime(): Promise<void> {
    // Cleared first, so a request that fails leaves null and not an earlier number.
    dispatch(setBanTime(null));
    showLoading();
    const reply = await getRiskV2ParamsApi({ security_code: SCENE }).catch(tellRefusal);
    // Comes before the check below, or a member who has left would keep the loading indicator.
    hideLoading();
    if (!reply || !isHere.current) return;
    const banTime = Number(reply.data.ban_time);
    // A missing or unreadable time becomes NaN, which fails the comparison as 0 does: "24" is
    // stored as 24, "0" as null.
    dispatch(setBanTime(banTime > 0 ? banTime : null));
    setConfirmation('open');
  }

  function confirmEmail(): void {
    setConfirmation('busy');
    verification.current?.show({
      securityCode: SCENE,
      onOpen: close,
      onSuccess: onVerified,
    });
  }

  return {
    getBanTime,
    confirmation: {
      isOpen: confirmation !== 'closed',
      isLoading: confirmation === 'busy',
      onClose: close,
      onConfirm: confirmEmail,
    },
  };
}
