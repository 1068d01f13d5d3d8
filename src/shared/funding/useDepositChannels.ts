import { useState } from 'react';

import type { PickerOption } from '@/components/forms/picker/options';
import { useLoaded, type Loaded } from '@/components/lists/useLoaded';
import { getPay, type PayChannel } from '@/core/api/fundingApi';
import { useAppActive } from '@/core/hooks/useAppActive';
import type { Id } from '@/core/navigation/routeParams';

export interface ChannelOption extends PayChannel, PickerOption {
  /** The channel's id. */
  value: string;
}

export interface DepositChannels {
  options: readonly ChannelOption[];
  /** What the field shows is what is paid through. Nothing until the list has come. */
  chosen: ChannelOption | undefined;
  status: Loaded<unknown>['status'];
  pick: (channel: ChannelOption) => void;
  reload: () => void;
  /** Goes back to the first choice. */
  reset: () => void;
}

/** The member transfers the money at their bank and uploads the receipt. */
export const isBankTransfer = ({ is_upload_img }: PayChannel): boolean =>
  String(is_upload_img) === '1';

/**
 * The ways to deposit, and the choice among them: the one that was asked for, else the first. Members
 * turn to their bank with the form open, perhaps until the next day: on their return the list is
 * renewed, and stays as it was until that has succeeded.
 */
export function useDepositChannels(wanted?: Id): DepositChannels {
  const [picked, setPicked] = useState<string>();
  const { data, status, reload, refresh } = useLoaded([], getPay);
  const options = (data ?? []).map((channel) => ({
    ...channel,
    label: channel.name,
    value: String(channel.id),
  }));
  const id = picked ?? wanted;
  const chosen = id === undefined ? options[0] : options.find(({ value }) => value === String(id));
  useAppActive((wasInBackground) => {
    if (!wasInBackground || !data) return;
    // The first of the new list may be another.
    setPicked(chosen?.value);
    void refresh();
  });
  return {
    options,
    chosen,
    status: data ? 'idle' : status,
    pick: ({ value }) => setPicked(value),
    reload,
    reset() {
      setPicked(undefined);
      reload();
    },
  };
}
