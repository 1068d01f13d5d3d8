import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { Field } from '@/components/forms/Field';
import { useForm } from '@/components/forms/useForm';
import { isWholeNumber } from '@/components/forms/wholeNumber';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { Input, InputField } from '@/components/ui/Input';
import { setCommissionMulti } from '@/core/api/ibRebateRulesApi';
import type { Id } from '@/core/api/shapes';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import { readPercentage } from './ruleTexts';

const FIRST_PERCENTAGE = '80';

interface AllRebatesSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** The agent. */
  memberId: Id;
  nickname: string;
  /** The rebates are others now, or may be. */
  onChanged: () => void;
}

/** Sets what an agent earns by every rule, as a part of what the broker does. */
export function AllRebatesSheet({
  isOpen,
  onClose,
  memberId,
  nickname,
  onChanged,
}: AllRebatesSheetProps) {
  const { t } = useTranslation('ibCustomer');
  const { isChanging, change } = useRecordChange('rebates');
  const { values, errors, set, isBusy, submit } = useForm({
    initial: { proportion: FIRST_PERCENTAGE },
    check: ({ proportion }) => ({
      proportion: isWholeNumber(proportion) ? undefined : t('createInviteCode.batchInputValue'),
    }),
    isResting: isChanging(memberId),
    submit: ({ proportion }) =>
      change(memberId, {
        about: [t('commissionSet.title'), nickname],
        send: () =>
          setCommissionMulti({ member_id: Number(memberId), proportion: Number(proportion) }),
        doneText: t('editCommission.editSuccess'),
        unanswered: t('noAnswer'),
        onDone: onChanged,
        onUnanswered: onChanged,
      }),
    onDone: onClose,
  });
  const label = t('editCommission.subordinateAgentCommission', {
    nickname: `${nickname} ${t('createInviteCode.batchRule')}`,
  });
  return (
    <FormSheet isOpen={isOpen} onClose={onClose} title={t('commissionSet.batchTitle')}>
      <SheetForm submitText={t('editCommission.submit')} isBusy={isBusy} onSubmit={submit}>
        <Field title={label} error={errors.proportion}>
          <Input>
            <InputField
              aria-label={label}
              inputMode="numeric"
              placeholder={t('createInviteCode.batchInputValue')}
              value={values.proportion}
              onChangeText={(text) => set({ proportion: readPercentage(text) })}
            />
            <Text className="text-sm text-text-600">%</Text>
          </Input>
        </Field>
      </SheetForm>
    </FormSheet>
  );
}
