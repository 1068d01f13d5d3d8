import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { useLatest } from '@/core/hooks/useLatest';
import { forceUpdateUserInfo } from '@/store/session';

import { ACCOUNT_TAB, type AccountSheetProps } from './accountSheets';
import { letRead } from './letRead';
import { useAccountOpening, type Refusal } from './useAccountOpening';
import { useOpeningChoices, type Question } from './useOpeningChoices';

type Fields = { nickname: string } & { [Each in Question]?: never };

/** The way to a new account. What the server refuses for a reason that the member can mend is a `refusal`. */
export function useOpenAccountForm({ tab, isOpen, onClose, sheets }: AccountSheetProps<'create'>) {
  const { t } = useTranslation('externalCreateAccount');
  const { choices, hasGroups, isGroupNeeded } = useOpeningChoices(tab);
  const { server, type, currency, group, leverage } = choices;
  const [refusal, setRefusal] = useState<Refusal>();
  const isOpenNow = useLatest(isOpen);
  const { isOpening, outcomeOfOther, open } = useAccountOpening((refusal) => {
    if (isOpenNow.current) setRefusal(refusal);
    return isOpenNow.current;
  });

  // Whoever has come back on a slow line asks for the same account, and shall see that it is there.
  const followOther = useEffectEvent(async () => {
    if ((await outcomeOfOther()) && isOpenNow.current) onClose();
  });
  useEffect(() => void followOther(), []);

  // Who has invited the member decides what is asked.
  useEffect(() => void forceUpdateUserInfo(), []);

  const { field, errors, isBusy, submit } = useForm({
    initial: { nickname: '' } as Fields,
    check: ({ nickname }) => ({
      nickname: nickname.trim() ? undefined : t('errNickName'),
      server: server.chosen ? undefined : t('errServer'),
      type: type.chosen ? undefined : t('errAccountType'),
      currency: currency.chosen ? undefined : t('errCurrency'),
      group: group.chosen || !isGroupNeeded ? undefined : t('errOpenMtGroup'),
      leverage: leverage.chosen ? undefined : t('errLeverage'),
    }),
    isResting: isOpening,
    async submit({ nickname }) {
      const accountCurrency = currency.chosen?.value ?? '';
      const opened = await open({
        nickname,
        account_type: 0,
        server_id: Number(server.chosen?.id),
        applytype: type.chosen?.value ?? '',
        leverage: leverage.chosen?.value ?? '',
        account_currency: accountCurrency,
        inventCode: tab === ACCOUNT_TAB.DEMO ? '' : (group.chosen?.value ?? ''),
      });
      if (opened === false) return false;
      await letRead();
      return opened && { ...opened, accountCurrency, isReal: server.chosen?.real };
    },
    onDone(created) {
      if (!isOpen) return;
      if (!created) return onClose();
      sheets.closeAll();
      sheets.open({ kind: 'created', created });
    },
  });

  return {
    nickname: field('nickname'),
    choices,
    hasGroups,
    errors,
    isBusy,
    submit,
    refusal,
    forgetRefusal: () => setRefusal(undefined),
  };
}
