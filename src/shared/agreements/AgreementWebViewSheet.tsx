import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';

import {
  CustomActionsheet,
  type CustomActionsheetRef,
} from '@/components/sheets/CustomActionsheet';
import { Loading } from '@/components/widgets/Loading';

import { AgreementDocument } from './AgreementDocument';

export interface AgreementWebViewSheetRef {
  /** Shows the document whose file the server keeps at this address. */
  open: (agreement: { agreementUrl: string }) => void;
  close: () => void;
}

interface AgreementWebViewSheetProps {
  ref: Ref<AgreementWebViewSheetRef>;
}

/** The terms of copying. */
export function AgreementWebViewSheet({ ref }: AgreementWebViewSheetProps) {
  const { t } = useTranslation();
  const title = t('agreement.serviceAgreement');
  const sheet = useRef<CustomActionsheetRef>(null);
  const [url, setUrl] = useState('');
  useImperativeHandle(ref, () => ({
    open({ agreementUrl }) {
      setUrl(agreementUrl);
      sheet.current?.open();
    },
    close: () => sheet.current?.close(),
  }));
  const place = 'h-[500px] shrink pt-3';
  return (
    <CustomActionsheet ref={sheet} title={title} snapPoints={[85]}>
      {url ? <AgreementDocument url={url} label={title} className={place} /> : <Loading />}
    </CustomActionsheet>
  );
}
