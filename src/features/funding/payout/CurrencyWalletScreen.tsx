import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { TextBox } from '@/components/forms/Field';
import { FormPage } from '@/components/page/FormPage';
import { FormSection } from '@/components/page/FormSection';
import { Card } from '@/components/widgets/Card';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { bindWithdrawAddress } from '@/core/api/fundingApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { Toast } from '@/core/toast';

import { CryptocurrencyWalletSelect } from './CryptocurrencyWalletSelect';
import { isEditing } from './isEditing';
import { NonFirstBindWarning } from './NonFirstBindWarning';
import { usePayoutChange } from './usePayoutChange';

/** Adds a crypto wallet that withdrawals can be paid to, or changes one. */
export default function CurrencyWalletScreen() {
  const { t } = useTranslation('depositType');
  const { params } = useAppRoute('currencyWallet');
  const { editData } = params;
  const isEdit = isEditing(params);
  const [typed, setTyped] = useState(editData?.address ?? '');
  const [type, setType] = useState(editData?.type || 'erc');
  const { isSending, isBusy, save, verification } = usePayoutChange(
    'trc20',
    isEdit ? editData : undefined,
  );

  const title = isEdit
    ? t('currencyWallet.titles.editWallet')
    : t('currencyWallet.titles.addWallet');

  function submit(): void {
    // Copied addresses bring blanks and line ends along, and payouts go to exactly what is sent.
    const address = typed.trim();
    if (!address) return Toast.error(t('currencyWallet.errors.walletAddressRequired'));
    if (!type) return Toast.error(t('currencyWallet.errors.cryptoTypeRequired'));
    const wallet = { id: editData?.id ?? '', address, type };
    save({
      about: [title, address],
      send: async (headers) => (await bindWithdrawAddress(wallet, headers)).data || false,
      doneText: isEdit
        ? t('currencyWallet.messages.editSuccess')
        : t('currencyWallet.messages.addSuccess'),
    });
  }

  const label = t('currencyWallet.form.walletAddress');
  return (
    <FormPage
      title={title}
      isSending={isSending}
      footer={
        <DebounceButton
          text={
            isEdit
              ? t('currencyWallet.buttons.confirmEdit')
              : t('currencyWallet.buttons.confirmAdd')
          }
          loading={isBusy}
          onPress={submit}
        />
      }
    >
      <NonFirstBindWarning type="trc20" isEdit={isEdit} />
      <Card>
        <FormSection title={t('currencyWallet.form.cryptoType')}>
          <CryptocurrencyWalletSelect
            defaultValue={type}
            onChange={({ value }) => setType(value)}
          />
        </FormSection>
        <FormSection title={label} className="mb-1">
          <TextBox
            aria-label={label}
            value={typed}
            onChangeText={setTyped}
            placeholder={t('currencyWallet.placeholders.walletAddress')}
          />
        </FormSection>
      </Card>
      {verification}
    </FormPage>
  );
}
