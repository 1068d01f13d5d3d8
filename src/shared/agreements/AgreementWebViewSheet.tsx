import { useImperativeHandle, useRef, useState, type Ref } from 'react';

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

/** The document has one name in all languages. */
const TITLE = '委托跟单交易服务协议';

/** The terms of copying. */
export function AgreementWebViewSheet({ ref }: AgreementWebViewSheetProps) {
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
    <CustomActionsheet ref={sheet} title={TITLE} snapPoints={[85]}>
      {url ? <AgreementDocument url={url} label={TITLE} className={place} /> : <Loading />}
    </CustomActionsheet>
  );
}
