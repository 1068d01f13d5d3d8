import { useTranslation } from 'react-i18next';

import { FormPage } from '@/components/page/FormPage';
import { Card } from '@/components/widgets/Card';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { joinWords } from '@/core/format/joinWords';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { BankFields } from './BankFields';
import { NonFirstBindWarning } from './NonFirstBindWarning';
import { useBankForm, type BankFormState } from './useBankForm';

/** Adds a bank card or wire account that withdrawals can be paid to, changes it or shows it. */
export default function AddBankCardScreen() {
  const { t } = useTranslation('depositType');
  const form = useBankForm(useAppRoute('addBankCard').params);
  const { kind, isEdit, isView, isBusy, submit, verification } = form;

  function buttonText(): string {
    if (isEdit)
      return isBusy ? t('addBankCard.buttons.editing') : t('addBankCard.buttons.confirmEdit');
    return isBusy ? t('addBankCard.buttons.adding') : t('addBankCard.buttons.confirmAdd');
  }

  return (
    <FormPage
      title={useTitle(form)}
      isSending={form.isSending}
      footer={!isView && <DebounceButton text={buttonText()} loading={isBusy} onPress={submit} />}
    >
      {!isView && <NonFirstBindWarning type={kind} isEdit={isEdit} />}
      <Card className="pb-0">
        <BankFields form={form} />
      </Card>
      {verification}
    </FormPage>
  );
}

function useTitle({ kind, isEdit, isView }: BankFormState) {
  const { t } = useTranslation('depositType');
  const isWire = kind === 'WIT';
  if (isView) {
    const name = isWire ? t('depositTypes.wireTransfer') : t('depositTypes.bankCard');
    return joinWords(t('actions.view'), name);
  }
  if (isEdit) {
    return isWire ? t('addBankCard.titles.editWireTransfer') : t('addBankCard.titles.editBankCard');
  }
  return isWire ? t('addBankCard.titles.addWireTransfer') : t('addBankCard.titles.addBankCard');
}
