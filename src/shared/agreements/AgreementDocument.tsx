import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { LoadingWebView } from '@/components/media/LoadingWebView';
import { buildAgreementViewerUrl } from '@/core/links';

interface AgreementDocumentProps {
  /** Where the server keeps the document's file. */
  url: string;
  /** What screen readers call the document. */
  label?: string;
  /** Tells the height; else the document fills its place. */
  className?: string;
}

/** One agreement to read, drawn by the server's viewer page. */
export function AgreementDocument({ url, label, className = 'flex-1' }: AgreementDocumentProps) {
  const { t } = useTranslation();
  // Another API domain, chosen while the member reads, must not load the page anew.
  const [shown, setShown] = useState({ url, page: buildAgreementViewerUrl(url) });
  if (shown.url !== url) setShown({ url, page: buildAgreementViewerUrl(url) });
  return (
    <View className={className}>
      <LoadingWebView
        page="document"
        source={{ uri: shown.page }}
        label={label}
        loadingText={t('loading')}
      />
    </View>
  );
}
