import { useTranslation } from 'react-i18next';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';

import type { AccountSheetProps } from './accountSheets';

export function AccountCreatedSheet({ isOpen, onClose }: AccountSheetProps<'created'>) {
  const { t } = useTranslation('accountManage');
  return <CustomActionsheet isOpen={isOpen} onClose={onClose} title={t('accountCreated')} />;
}
