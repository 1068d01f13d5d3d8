import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { NavigationService } from '@/core/navigation/NavigationService';

import type { AccountSheetProps } from './accountSheets';

/** Before the first live account: it comes with the first deposit. */
export function FirstDepositDialog({ isOpen, onClose, sheets }: AccountSheetProps<'firstDeposit'>) {
  const { t } = useTranslation('accountManage');
  return (
    <ActionsheetSuccess
      isOpen={isOpen}
      onCancel={onClose}
      title={t('accountOpening')}
      label={t('firstDepositTip')}
      rightButtonText={t('depositNow')}
      onConfirm={() => {
        sheets.closeAll();
        NavigationService.depositChannel();
      }}
    />
  );
}
