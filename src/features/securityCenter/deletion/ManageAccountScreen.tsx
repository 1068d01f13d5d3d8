import { useRef } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess, type AlertDialogRef } from '@/components/dialogs/ActionsheetSuccess';
import { List } from '@/components/lists/List';
import { ListItem } from '@/components/lists/ListItem';
import { Page } from '@/components/page/Page';
import type { CustomActionsheetRef } from '@/components/sheets/CustomActionsheet';

import { DeleteAccountWebView } from './DeleteAccountWebView';

/** The way out of the broker's books, which ends on its web site. */
export default function ManageAccountScreen() {
  const { t } = useTranslation('securityCenter');
  const question = useRef<AlertDialogRef>(null);
  const deletion = useRef<CustomActionsheetRef>(null);
  return (
    <Page title={t('manageAccount.title')}>
      <List>
        <ListItem
          leftText={t('manageAccount.deleteAccount')}
          footer={t('manageAccount.deleteAccountFooter')}
          showBorder={false}
          onPress={() => question.current?.open()}
        />
      </List>
      <ActionsheetSuccess
        ref={question}
        title={t('manageAccount.deleteConfirmTitle')}
        label={t('manageAccount.deleteConfirmMessage')}
        leftButtonText={t('manageAccount.cancel')}
        rightButtonText={t('manageAccount.confirmDelete')}
        onConfirm={() => deletion.current?.open()}
      />
      <DeleteAccountWebView ref={deletion} />
    </Page>
  );
}
