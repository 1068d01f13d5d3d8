import { useTranslation } from 'react-i18next';
import { Platform } from 'react-native';

import { LoadingWebView } from '@/components/media/LoadingWebView';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';

const ANDROID_PHONE =
  'Mozilla/5.0 (Linux; Android 13; Mobile) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0.0.0 Mobile Safari/537.36';

/** The service's page shows its camera view to phones alone, and iPads pass for Macs. */
const asPhone = () =>
  Platform.OS === 'ios' ? ({ contentMode: 'mobile' } as const) : { userAgent: ANDROID_PHONE };

/** The page may never say that it has loaded. */
const TIME_LIMIT_MS = 12_000;

export interface VerificationPage {
  url: string;
  title: string;
}

interface KycAuthWebViewSheetProps {
  /** Open while there is one. */
  page: VerificationPage | undefined;
  /** Called when the member closes the sheet. */
  onClose: () => void;
}

/** The page of the outside service that verifies the member. It tells the server how it ended, not the app. */
export function KycAuthWebViewSheet({ page, onClose }: KycAuthWebViewSheetProps) {
  const { t } = useTranslation('kyc');
  return (
    <CustomActionsheet
      isOpen={!!page}
      onClose={onClose}
      title={page?.title}
      snapPoints={[90]}
      isShowContentPadding={false}
    >
      {page && (
        <LoadingWebView
          page="identityCheck"
          source={{ uri: page.url }}
          label={page.title}
          loadingText={t('authWebViewLoading')}
          timeLimit={TIME_LIMIT_MS}
          phoneProps={asPhone()}
        />
      )}
    </CustomActionsheet>
  );
}
