import { useTranslation } from 'react-i18next';

import { changeInviteCodeStatus, type InviteCode } from '@/core/api/ibInvitesApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { isUnanswered, tellFailure } from '@/shared/changes/tellFailure';

import { useSavedValues } from '../pieces/savedValues';

export const codeId = ({ id, code }: InviteCode): string => String(id ?? code);

/**
 * Which links work. A switch moves at once; its changes are sent one after another, and after a failure
 * it goes back to what the server has last confirmed.
 */
export function useLinkStates(renewList: () => unknown) {
  const { t } = useTranslation('ibCustomer');
  const { savedFor, save } = useSavedValues<InviteCode, boolean>(codeId);
  const isConfirmed = (code: InviteCode) => savedFor(code) ?? Number(code.config_status) === 1;

  /** What the member wants of the links whose changes are on their way. */
  const [wanted, setWanted, newest] = useSyncedState<ReadonlyMap<string, boolean>>(new Map());

  async function send(code: InviteCode): Promise<void> {
    const key = codeId(code);
    let isOn = isConfirmed(code);
    try {
      while (newest.current.get(key) !== isOn) {
        await changeInviteCodeStatus({ invent_code: code.code, status: isOn ? 0 : 1 });
        isOn = !isOn;
        save(code, isOn);
      }
    } catch (failure) {
      tellFailure(failure, { unanswered: t('noAnswer') });
      // It may have been carried out.
      if (isUnanswered(failure)) renewList();
    }
    setWanted((wanted) => new Map([...wanted].filter(([other]) => other !== key)));
  }

  return {
    isOn: (code: InviteCode): boolean => wanted.get(codeId(code)) ?? isConfirmed(code),
    change(code: InviteCode, isOn: boolean): void {
      const key = codeId(code);
      const isSending = newest.current.has(key);
      setWanted((wanted) => new Map(wanted).set(key, isOn));
      if (!isSending) void send(code);
    },
  };
}
