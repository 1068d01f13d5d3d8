import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { Field } from '@/components/forms/Field';
import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { Input, InputField } from '@/components/ui/Input';
import { commissionData, setCommission, type CommissionRule } from '@/core/api/ibRebateRulesApi';
import { readAmount } from '@/core/format/amount';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import { readRebate, rebateText, ruleId } from './ruleTexts';
import { useRebateUnit } from './useRebateUnit';

async function hasRebate(rule: CommissionRule, value: number): Promise<boolean> {
  const { data } = await commissionData({ member_id: Number(rule.member_id), ver: '', title: '' });
  const saved = data.find((one) => ruleId(one) === ruleId(rule));
  return readAmount(saved?.member_value)?.eq(value) ?? false;
}

interface RebateSheetProps {
  isOpen: boolean;
  onClose: () => void;
  rule: CommissionRule;
  /** Of the agent. */
  nickname: string;
  onSaved: (rule: CommissionRule, member_value: number) => void;
  /** Nobody knows what the agent earns now. */
  onUnanswered: () => void;
}

/** Sets what an agent earns by one rule. */
export function RebateSheet({
  isOpen,
  onClose,
  rule,
  nickname,
  onSaved,
  onUnanswered,
}: RebateSheetProps) {
  const { t } = useTranslation('ibCustomer', { keyPrefix: 'editCommission' });
  const { t: tAll } = useTranslation('ibCustomer');
  const unit = useRebateUnit()(rule);
  const { isChanging, change } = useRecordChange('rebates');
  const { field, isBusy, submit } = useForm({
    initial: { rebate: rebateText(rule.member_value) },
    check({ rebate }) {
      if (!rebate.trim()) return { rebate: t('pleaseEnterCommission') };
      return { rebate: readRebate(rebate) === undefined ? t('pleaseEnterValidNumber') : undefined };
    },
    // All of the agent's can change at once.
    isResting: isChanging(rule.member_id),
    submit({ rebate }) {
      const value = readRebate(rebate)!;
      const { member_id, rule_id, server_id } = rule;
      return change(member_id, {
        about: [label, rule.title],
        send: () =>
          setCommission({
            member_id: Number(member_id),
            server_id,
            params: [{ rule_id, value }],
          }),
        isMade: () => hasRebate(rule, value),
        doneText: t('editSuccess'),
        unanswered: tAll('noAnswer'),
        onDone: () => onSaved(rule, value),
        onUnanswered,
      });
    },
    onDone: onClose,
  });
  const { error, ...text } = field('rebate');
  const label = t('subordinateAgentCommission', { nickname });
  const extra = rule.extra_commission_value;
  return (
    <FormSheet
      isOpen={isOpen}
      onClose={onClose}
      title={rule.title}
      subtitle={`${tAll('commissionSet.myCommissionValue', { value: rule.ib_value })} ${unit}`}
    >
      <SheetForm submitText={t('submit')} isBusy={isBusy} onSubmit={submit}>
        <Field title={label} error={error}>
          <Input>
            <InputField
              aria-label={label}
              inputMode="decimal"
              placeholder={t('pleaseEnterCommission')}
              {...text}
            />
            <Text className="text-sm text-text-600">{unit}</Text>
          </Input>
        </Field>
        {!!extra && (
          <Field title={t('extraRewardCommission', { nickname })}>
            <Input isReadOnly>
              <Text className="flex-1 text-sm text-text-900">{extra}</Text>
              <Text className="text-sm text-text-600">{unit}</Text>
            </Input>
          </Field>
        )}
      </SheetForm>
    </FormSheet>
  );
}
