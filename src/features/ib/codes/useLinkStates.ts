import { useRef } from 'react';
import { useTranslation } from 'react-i18next';

import { changeInviteCodeStatus, type InviteCode } from '@/core/api/ibInvitesApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { tellFailure } from '@/shared/changes/tellFailure';

const isEnabled = ({ config_status }: InviteCode): boolean => Number(config_status) === 1;

/**
 * Which links work. A switch moves at once; its changes are sent one after another, and after a failure
 * it goes back to what the server has last confirmed. A list loaded since knows better.
 */
export function useLinkStates() {
  const { t } = useTranslation('ibCustomer');
  const [shown, setShown, newest] = useSyncedState<ReadonlyMap<InviteCode, boolean>>(new Map());
  const show = (code: InviteCode, isOn: boolean) =>
    setShown((shown) => new Map(shown).set(code, isOn));
  const sending = useRef(new Map<InviteCode, { confirmed: boolean; isBusy: boolean }>());

  async function send(code: InviteCode): Promise<void> {
    const state = sending.current.get(code) ?? { confirmed: isEnabled(code), isBusy: false };
    if (state.isBusy) return;
    sending.current.set(code, state);
    state.isBusy = true;
    for (
      let isOn = newest.current.get(code);
      isOn !== undefined && isOn !== state.confirmed;
      isOn = newest.current.get(code)
    ) {
      try {
        await changeInviteCodeStatus({ invent_code: code.code, status: isOn ? 1 : 0 });
        state.confirmed = isOn;
      } catch (failure) {
        show(code, state.confirmed);
        tellFailure(failure, { unanswered: t('noAnswer') });
      }
    }
    state.isBusy = false;
  }

  return {
    isOn: (code: InviteCode): boolean => shown.get(code) ?? isEnabled(code),
    change(code: InviteCode, isOn: boolean): void {
      show(code, isOn);
      void send(code);
    },
  };
}
