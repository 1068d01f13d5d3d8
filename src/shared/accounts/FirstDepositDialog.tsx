import { useTranslation } from 'react-i18next';

import { NavigationService } from '@/core/navigation/NavigationService';

import type { AccountSheetProps } from './accountSheets';
import { QuestionDialog } from './QuestionDialog';

/** Before the first live account: it comes with the first deposit. */
export function FirstDepositDialog({ isOpen, onClose, sheets }: AccountSheetProps<'firstDeposit'>) {
  const { t } = useTranslation('accountManage');
  return (
    <QuestionDialog
      isOpen={isOpen}
      onClose={onClose}
      title={t('accountOpening')}
      text={t('firstDepositTip')}
      confirmText={t('depositNow')}
      onConfirm={() => {
        sheets.closeAll();
        NavigationService.depositChannel();
      }}
    />
  );
}
