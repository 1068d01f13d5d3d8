import type { Ref } from 'react';
import { useTranslation } from 'react-i18next';

import { LoadingWebView } from '@/components/media/LoadingWebView';
import {
  CustomActionsheet,
  type CustomActionsheetRef,
} from '@/components/sheets/CustomActionsheet';

const PAGE = process.env.EXPO_PUBLIC_DELETION_PAGE;

/** The page of the web site on which members have their account deleted. It loads at each opening. */
export function DeleteAccountWebView({ ref }: { ref?: Ref<CustomActionsheetRef> }) {
  const { t } = useTranslation('securityCenter');
  return (
    <CustomActionsheet
      ref={ref}
      title={t('manageAccount.deleteAccount')}
      snapPoints={[90]}
      isShowContentPadding={false}
    >
      {!!PAGE && (
        <LoadingWebView
          page="accountDeletion"
          source={{ uri: PAGE }}
          label={t('manageAccount.deleteAccount')}
          // The site may still know who was logged in there last.
          phoneProps={{ incognito: true }}
        />
      )}
    </CustomActionsheet>
  );
}
