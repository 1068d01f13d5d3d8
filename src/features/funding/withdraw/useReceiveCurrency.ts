import { useState } from 'react';

import { useIsHere } from '@/components/hooks/useIsHere';
import { useLoaded } from '@/components/lists/useLoaded';
import {
  checkWithdrawChannelRisk,
  getPayOutChannels,
  type PayoutChannel,
  type WithdrawChannelRisk,
} from '@/core/api/fundingApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { tellRefusal } from '@/core/http/client';

interface ReceiveCurrencyOptions {
  /** The member has no payout account for it. */
  onMissing: (channel: PayoutChannel) => void;
  /** Nothing is paid out in it for so many seconds. */
  onBlocked: (seconds: number) => void;
  /** It can be chosen, and still the member should know of something. */
  onChosen: (risk: WithdrawChannelRisk) => void;
}

/** What the member can be paid in. The server is asked before one is chosen. */
export function useReceiveCurrency({ onMissing, onBlocked, onChosen }: ReceiveCurrencyOptions) {
  const { data, status, reload } = useLoaded(['payout'], getPayOutChannels);
  const [chosen, setChosen] = useState<PayoutChannel>();
  const [asked, setAsked, askedNow] = useSyncedState<PayoutChannel | undefined>(undefined);
  const isHere = useIsHere();

  function take(channel: PayoutChannel, risk: WithdrawChannelRisk): void {
    if (!risk.bank_exist) return onMissing(channel);
    const seconds = Number(risk.bank_time ?? 0) - Math.floor(Date.now() / 1000);
    if (seconds > 0) return onBlocked(seconds);
    setChosen(channel);
    onChosen(risk);
  }

  async function choose(channel: PayoutChannel): Promise<void> {
    setAsked(channel);
    try {
      const { data: risk } = await checkWithdrawChannelRisk({ id: channel.id });
      // Another one may have been pressed since.
      if (askedNow.current === channel && isHere.current) take(channel, risk);
    } catch (failure) {
      tellRefusal(failure);
    }
    if (askedNow.current === channel) setAsked(undefined);
  }

  return {
    channels: data ?? [],
    status,
    reload,
    chosen,
    /** The one that the server is asked about. */
    asked,
    choose: (channel: PayoutChannel): void => void choose(channel),
  };
}

export type ReceiveCurrency = ReturnType<typeof useReceiveCurrency>;
