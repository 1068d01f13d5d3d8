import { useTranslation } from 'react-i18next';

import { Field } from '@/components/forms/Field';
import { MultiSelect } from '@/components/forms/MultiSelect';
import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { applyGroup } from '@/core/api/ibInvitesApi';
import { announce } from '@/shared/changes/announce';
import { tellFailure } from '@/shared/changes/tellFailure';

import { useAllotmentChoices, type Allotment } from './useAllotment';

interface AllotmentSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** What was chosen and not sent at an earlier opening. */
  kept: Allotment;
  onKeep: (allotment: Allotment) => void;
  /** Called once the groups have been applied for. */
  onSent: (allotment: Allotment) => void;
}

/** Applies for groups in which customers may open accounts. */
export function AllotmentSheet({ isOpen, onClose, kept, onKeep, onSent }: AllotmentSheetProps) {
  const { t } = useTranslation('ibCustomer');
  const { t: tForm } = useTranslation('ibCustomer', { keyPrefix: 'addGroupAllot' });
  const { values, errors, set, isBusy, submit } = useForm({
    initial: kept,
    check: ({ members, groups }) => ({
      members: members.length > 0 ? undefined : tForm('pleaseSelectIbCustomers'),
      groups: groups.length > 0 ? undefined : tForm('pleaseSelectOpenGroups'),
    }),
    submit: (allotment) =>
      announce(
        applyGroup({
          member_id: allotment.members.map(({ value }) => value),
          apply_group: allotment.groups.map(({ value }) => String(value)),
        }),
        tForm('submitSuccess'),
        () => onSent(allotment),
      ),
    onDone: onClose,
    onFailure: (failure) => tellFailure(failure, { unanswered: t('noAnswer') }),
  });
  const choices = useAllotmentChoices(values);
  const choose = (part: Partial<Allotment>) => {
    set(part);
    onKeep({ ...values, ...part });
  };
  const picker = {
    showSearch: true,
    searchPlaceholder: tForm('search'),
    showConfirmButton: true,
    confirmText: tForm('confirm'),
    customHeight: true,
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
            onChange={(members) => choose({ members })}
          />
        </Field>
        <Field title={tForm('openGroup')} error={errors.groups}>
          <MultiSelect
            {...picker}
            {...choices.groups}
            title={tForm('selectOpenGroups')}
            placeholder={tForm('placeholderGroup')}
            value={values.groups.map(({ value }) => value)}
            onChange={(groups) => choose({ groups })}
          />
        </Field>
      </SheetForm>
    </FormSheet>
  );
}
