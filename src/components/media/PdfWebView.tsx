import { useImperativeHandle, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { buildAgreementViewerUrl } from '@/core/links';

import { LoadingWebView } from './LoadingWebView';

export interface PdfWebViewRef {
  /** Shows the file at the server's path or address, in place of the one on screen. */
  open: (url: string, name?: string) => void;
  close: () => void;
}

interface PdfWebViewProps {
  ref?: Ref<PdfWebViewRef>;
  onClose?: () => void;
}

/** A sheet with one PDF file, drawn by the server's viewer page. */
export function PdfWebView({ ref, onClose }: PdfWebViewProps) {
  const { t } = useTranslation();
  const [file, setFile] = useState<{ url: string; name?: string }>();

  const close = () => {
    setFile(undefined);
    onClose?.();
  };
  useImperativeHandle(ref, () => ({
    open: (url, name) => setFile({ url, name }),
    close,
  }));

  return (
    <CustomActionsheet
      isOpen={file !== undefined}
      onClose={close}
      title={file?.name}
      useBorder={false}
      isShowContentPadding={false}
    >
      <View className="h-[600px] shrink">
        <LoadingWebView
          page="document"
          source={{ uri: buildAgreementViewerUrl(file?.url ?? '') }}
          label={file?.name}
          loadingText={t('loading')}
        />
      </View>
    </CustomActionsheet>
  );
}
