import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { boxClass, Field } from '@/components/forms/Field';
import { FilteredField } from '@/components/forms/FilteredField';
import { filterNumber, readNumber } from '@/components/forms/numberField';
import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { Input } from '@/components/ui/Input';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import { topUpDemo, type DemoAccount } from './demoTopUp';

interface DemoTopUpSheetProps {
  account: DemoAccount;
  isOpen: boolean;
  onClose: () => void;
}

const AMOUNT = { min: 0, decimalPlaces: 2 };

/** Adds play money to a demo account. */
export function DemoTopUpSheet({ account, isOpen, onClose }: DemoTopUpSheetProps) {
  const { t } = useTranslation('accountManage');
  return (
    <FormSheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('demoDeposit')}
      subtitle={`ID:${account.loginid}`}
    >
      <Content account={account} onDone={onClose} />
    </FormSheet>
  );
}

function Content({ account, onDone }: { account: DemoAccount; onDone: () => void }) {
  const { t } = useTranslation('accountManage');
  const { isChanging, change } = useRecordChange('demoTopUp');
  const id = `${account.server_id}/${account.loginid}`;
  const { field, isBusy, submit } = useForm({
    initial: { amount: '' },
    check: ({ amount }) => ({ amount: amount ? undefined : t('pleaseInputDepositAmount') }),
    isResting: isChanging(id),
    submit: ({ amount }) =>
      change(id, {
        about: [t('demoDeposit'), account.loginid],
        send: () => topUpDemo(account, readNumber(amount, AMOUNT) ?? 0),
        doneText: t('depositSuccess'),
        place: t('accountManagement'),
      }),
    onDone,
  });
  const { error, ...amount } = field('amount');
  return (
    <SheetForm submitText={t('confirmDeposit')} isBusy={isBusy} onSubmit={submit}>
      <Field title={t('depositAmount')} error={error}>
        <Input className={boxClass(error)}>
          <FilteredField
            {...amount}
            aria-label={t('depositAmount')}
            filter={(typed) => filterNumber(typed, AMOUNT)}
            placeholder={t('pleaseInputDepositAmount')}
            keyboardType="decimal-pad"
            onSubmitEditing={submit}
          />
          <Text className="text-sm text-text-500">{account.currency || 'USD'}</Text>
        </Input>
      </Field>
    </SheetForm>
  );
}
