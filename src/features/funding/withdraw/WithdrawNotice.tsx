import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

/** What keeps a member from withdrawing until they have seen to it. */
export type Notice =
  'bankAccountNotAdded' | 'cryptoWalletNotAdded' | 'fundPasswordNotSet' | 'bankCardNameError';

interface WithdrawNoticeProps {
  notice: Notice | undefined;
  onClose: () => void;
}

/** Says what is missing, and leads there. */
export function WithdrawNotice({ notice, onClose }: WithdrawNoticeProps) {
  const { t } = useTranslation('withdraw');
  const { goBack, goToAddBankCard, goToCurrencyWallet, goToDepositType, goToSecurityCenter } =
    useAppNavigation();
  if (!notice) return null;

  const remedy = {
    bankAccountNotAdded: {
      button: t('withdraw.dialogs.bankAccountNotAdded.buttonText'),
      go: () => goToAddBankCard({ type: 'bank' }),
    },
    cryptoWalletNotAdded: {
      button: t('withdraw.dialogs.cryptoWalletNotAdded.buttonText'),
      go: () => goToCurrencyWallet(),
    },
    fundPasswordNotSet: {
      button: t('withdraw.dialogs.fundPasswordNotSet.confirmText'),
      go: () => goToSecurityCenter(),
    },
    bankCardNameError: {
      button: t('withdraw.dialogs.bankCardNameError.confirmText'),
      go: goToDepositType,
    },
  }[notice];

  return (
    <ActionsheetSuccess
      isOpen
      title={t(`withdraw.dialogs.${notice}.title`)}
      label={t(`withdraw.dialogs.${notice}.message`)}
      rightButtonText={remedy.button}
      onCancel={() => {
        onClose();
        if (notice === 'fundPasswordNotSet') goBack();
      }}
      onConfirm={() => {
        onClose();
        remedy.go();
      }}
    />
  );
}
