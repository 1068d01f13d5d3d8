import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useIsHere } from '@/components/hooks/useIsHere';
import { askForCamera } from '@/platform/camera';

import type { VerificationPage } from './KycAuthWebViewSheet';
import { FORM_TYPES } from './stepFields';

/** The sheet has left the screen by then. */
const LEAVING_MS = 200;

/** The sheet with the outside page. `onClosed` is called however it closes. */
export function useVerificationPage(onClosed: () => void) {
  const { t } = useTranslation('kyc');
  const navigation = useNavigation();
  const isHere = useIsHere();
  const [page, setPage] = useState<VerificationPage>();

  /**
   * Waits until the member has answered the question for the camera. Whoever has gone on to another
   * screen finds the page on their return.
   */
  async function open(url: string, formType: string): Promise<void> {
    if (isHere.current) {
      await askForCamera({
        title: t('archive.verify_camer'),
        message: t('archive.verify_message'),
        buttonNeutral: t('archive.verify_later'),
        buttonNegative: t('archive.verify_refuse'),
        buttonPositive: t('archive.verify_allow'),
      });
    }
    const isIdentity = formType === FORM_TYPES.identity;
    setPage({ url, title: t(isIdentity ? 'archive.authId' : 'archive.authAddress') });
  }

  function close(): void {
    setPage(undefined);
    onClosed();
  }

  // The page's camera must not stay on behind the next screen.
  usePreventRemove(!!page, ({ data }) => {
    close();
    setTimeout(() => {
      // The member may have left by another way.
      if (isHere.current) navigation.dispatch(data.action);
    }, LEAVING_MS);
  });

  return { page, open, close };
}
