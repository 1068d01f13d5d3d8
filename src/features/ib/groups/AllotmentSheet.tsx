/*
 * Shows a form with two multiple choices, members and groups, and sends both as one application.
 * Each choice is written to the form and also to the caller's kept value, so it outlives this
 * sheet. Sending clears the kept value first and puts the choices back if the change isn't made.
 * The options on offer depend on the values chosen so far.
 */
import { useState, type Dispatch, type SetStateAction } from 'react';
import { useTranslation } from 'react-i18next';

import { Field } from '@/components/forms/Field';
import { MultiSelect } from '@/components/forms/MultiSelect';
import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { applyGroup } from '@/core/api/ibInvitesApi';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import { NO_ALLOTMENT, useAllotmentChoices, type Allotment, type Choice } from './useAllotment';

interface AllotmentSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** What was chosen and not sent at an earlier opening. */
  kept: Allotment;
  /**
   * Also accepts an updater, which a failed sending needs in order to see the value of that
   * moment.
   */
  keep: Dispatch<SetStateAction<Allotment>>;
}

/** Applies for groups in which customers may open accounts. */
export function AllotmentSheet({ isOpen, onClose, kept, keep }: AllotmentSheetProps) {
  const { t } = useTranslation('ibCustomer');
  const { t: tForm } = useTranslation('ibCustomer', { keyPrefix: 'addGroupAllot' });
  const missing = {
    members: tForm('pleaseSelectIbCustomers'),
    groups: tForm('pleaseSelectOpenGroups'),
  };
  const { isChanging, change } = useRecordChange('groupApplication');
  // Holds on to the value of the first render, because kept changes with every choice while the
  // form needs steady starting values.
  const [initial] = useState(kept);
  const { values, errors, set, showError, isBusy, isSending, submit } = useForm({
    initial,
    isResting: isChanging('new'),
    // A field is in order when its entry is undefined, so both lists need at least one choice
    // before anything is sent.
    check: ({ members, groups }) => ({
      members: members.length > 0 ? undefined : missing.members,
      groups: groups.length > 0 ? undefined : missing.groups,
    }),
    async submit(allotment) {
      const { members, groups } = allotment;
      // Another opening must not send again what is on its way.
      keep(NO_ALLOTMENT);
      // Runs under the fixed key 'new', the same one that isResting asks about, so a reopened
      // sheet knows of an application still on its way.
      const isMade = await change('new', {
        about: [tForm('title')],
        send: () =>
          applyGroup({
            member_id: members.map(({ value }) => value),
            apply_group: groups.map(({ value }) => String(value)),
          }),
        doneText: tForm('submitSuccess'),
        unanswered: t('noAnswer'),
      });
      // Puts the choices back only if nothing was chosen meanwhile, say in a sheet opened during
      // the wait. The test is by identity with NO_ALLOTMENT, so an equal but newly built empty
      // object would count as a choice and stay.
      if (!isMade) keep((kept) => (kept === NO_ALLOTMENT ? allotment : kept));
      return isMade;
    },
    onDone: onClose,
  });
  const choices = useAllotmentChoices(values);
  function choose(field: keyof Allotment, chosen: readonly Choice[]): void {
    set({ [field]: chosen });
    // Emptying a picker shows its message at once, without waiting for a press on submit.
    if (chosen.length === 0) showError(field, missing[field]);
    // Here values is still that of the last render, so the new choice is laid over it; keeping
    // values alone would lose the latest pick.
    keep({ ...values, [field]: chosen });
  }
  const picker = {
    showSearch: true,
    searchPlaceholder: tForm('search'),
    showConfirmButton: true,
    confirmText: tForm('confirm'),
    customHeight: true,
    disabled: isSending,
  } as const;
  return (
    <FormSheet isOpen={isOpen} onClose={onClose} title={tForm('title')}>
      <SheetForm submitText={tForm('submit')} isBusy={isBusy} onSubmit={submit}>
        <Field title={tForm('ibCustomer')} error={errors.members}>
          <MultiSelect
            {...picker}
            {...choices.members}
            title={tForm('selectIbCustomers')}
            placeholder={tForm('placeholderIb')}
            value={values.members.map(({ value }) => value)}
            onChange={(members) => choose('members', members)}
          />
        </Field>
        <Field title={tForm('openGroup')} error={errors.groups}>
          <MultiSelect
            {...picker}
            {...choices.groups}
            title={tForm('selectOpenGroups')}
            placeholder={tForm('placeholderGroup')}
            value={values.groups.map(({ value }) => value)}
            onChange={(groups) => choose('groups', groups)}
          />
        </Field>
      </SheetForm>
    </FormSheet>
  );
}
