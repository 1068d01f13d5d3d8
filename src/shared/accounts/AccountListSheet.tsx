import { useTranslation } from 'react-i18next';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';

import type { AccountSheetProps } from './accountSheets';

/** All accounts of the member. */
export function AccountListSheet({ isOpen, onClose }: AccountSheetProps<'list'>) {
  const { t } = useTranslation('accountManage');
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('accountManagement')}
      snapPoints={[80]}
    />
  );
}
