import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { FundPasswordNotSet } from '@/shared/funding/FundPasswordNotSet';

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
  const { goBack, goToAddBankCard, goToCurrencyWallet, goToDepositType } = useAppNavigation();
  if (!notice) return null;
  if (notice === 'fundPasswordNotSet') {
    return <FundPasswordNotSet isOpen onClose={onClose} onCancel={goBack} />;
  }

  const remedy = {
    bankAccountNotAdded: {
      button: t('withdraw.dialogs.bankAccountNotAdded.buttonText'),
      go: () => goToAddBankCard({ type: 'bank' }),
    },
    cryptoWalletNotAdded: {
      button: t('withdraw.dialogs.cryptoWalletNotAdded.buttonText'),
      go: () => goToCurrencyWallet(),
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
      onCancel={onClose}
      onConfirm={() => {
        onClose();
        remedy.go();
      }}
    />
  );
}
