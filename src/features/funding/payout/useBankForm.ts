import { useEffect, useEffectEvent, useRef } from 'react';
import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { useLoaded } from '@/components/lists/useLoaded';
import { getMemberNameConcat } from '@/core/api/fundingApi';
import type { ParamsRead } from '@/core/navigation/routeParams';

import { bindBankAccount, checkBankForm, toBankForm, type BankForm } from './bankForm';
import { isEditing } from './isEditing';
import { usePayoutChange } from './usePayoutChange';

/** A bank card or wire account that is added, changed or looked at. */
export function useBankForm(params: ParamsRead<'addBankCard'>) {
  const { t } = useTranslation('depositType');
  const { type: kind = 'bank', isView = false, editData } = params;
  const isEdit = isEditing(params);
  const account = isEdit ? editData : undefined;
  const { isSending, isBusy, save, verification } = usePayoutChange(kind, account);
  const form = useForm({
    initial: toBankForm(editData),
    check: (values) => checkBankForm(values, kind, t),
    submit: async (values) =>
      save({
        about: [t(isEdit ? 'actions.edit' : 'actions.addAccount'), values.cardNumber],
        send: (headers) => bindBankAccount(values, { kind, id: account?.id }, headers),
        doneText: isEdit
          ? t('addBankCard.messages.editSuccess')
          : t('addBankCard.messages.addSuccess'),
        refused: t('addBankCard.messages.operationFailed'),
      }),
  });

  /** Every change is checked at once. */
  function change(name: keyof BankForm, text: string): void {
    form.set({ [name]: text });
    form.showError(name, checkBankForm({ ...form.values, [name]: text }, kind, t)[name]);
  }

  const { data: member } = useLoaded(isView ? null : [], getMemberNameConcat);
  const name = member?.name_concat;
  // The name comes late, and must not replace what has been typed meanwhile.
  const hasTypedName = useRef(isEdit);
  const fillName = useEffectEvent(() =>
    change('realname', hasTypedName.current ? form.values.realname : (name ?? '')),
  );
  useEffect(() => {
    if (member !== undefined) fillName();
  }, [member]);

  return {
    kind,
    isEdit,
    isView,
    name,
    isSending,
    isBusy,
    verification,
    submit: form.submit,
    field: (name: keyof BankForm) => ({
      value: form.values[name],
      error: form.errors[name],
      isLocked: isView,
      // What can only be read has to be legible.
      boxClassName: isView ? 'opacity-100' : undefined,
      onChangeText(text: string) {
        if (name === 'realname') hasTypedName.current = true;
        change(name, text);
      },
    }),
  };
}

export type BankFormState = ReturnType<typeof useBankForm>;
