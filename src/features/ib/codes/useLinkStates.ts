import { useTranslation } from 'react-i18next';

import { changeInviteCodeStatus, type InviteCode } from '@/core/api/ibInvitesApi';
import { forgetWithLogin } from '@/core/memberData';
import { createObservable, useObservable } from '@/core/observable';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import { createSavedValues } from '../pieces/savedValues';

export const codeId = ({ id, code }: InviteCode): string => String(id ?? code);

const useSavedStates = createSavedValues<InviteCode, boolean>(codeId);

/** The names that codes have got, which happens once to each; lists may still show the old ones. */
const newNames = new Map<string, string>();
forgetWithLogin(() => newNames.clear());
export const keepName = (code: InviteCode, name: string) => newNames.set(codeId(code), name);

/** What the member wants of the links whose changes are on their way. */
const NONE: ReadonlyMap<string, boolean> = new Map();
const wishes = createObservable(NONE);
forgetWithLogin(() => wishes.set(NONE));

/**
 * Which links work. A switch moves at once; its changes are sent one after another, and after a failure
 * it goes back to what the server has last confirmed.
 */
export function useLinkStates() {
  const { t } = useTranslation('ibCustomer');
  const { outcomeOf, change } = useRecordChange('inviteCode');
  const { savedFor, save } = useSavedStates();
  const isConfirmed = (code: InviteCode) => savedFor(code) ?? Number(code.config_status) === 1;
  const wanted = useObservable(wishes);

  async function send(code: InviteCode): Promise<void> {
    const key = codeId(code);
    // The code may just get another name.
    await outcomeOf(key);
    const invent_code = newNames.get(key) ?? code.code;
    let isOn = isConfirmed(code);
    while ((wishes.get().get(key) ?? isOn) !== isOn) {
      const status = isOn ? 0 : 1;
      const isMade = await change(key, {
        about: [t('inviteNew.yqStatus'), invent_code],
        send: () => changeInviteCodeStatus({ invent_code, status }),
        unanswered: t('noAnswer'),
      });
      if (!isMade) break;
      isOn = !isOn;
      save(code, isOn);
    }
    wishes.set(new Map([...wishes.get()].filter(([other]) => other !== key)));
  }

  return {
    isOn: (code: InviteCode): boolean => wanted.get(codeId(code)) ?? isConfirmed(code),
    change(code: InviteCode, isOn: boolean): void {
      const key = codeId(code);
      const isSending = wishes.get().has(key);
      wishes.set(new Map(wishes.get()).set(key, isOn));
      if (!isSending) void send(code);
    },
  };
}
