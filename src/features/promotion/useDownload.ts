import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useIsHere } from '@/components/hooks/useIsHere';
import type { PromoMaterial } from '@/core/api/promotionApi';
import { nameFromUri } from '@/core/upload/prepareFile';
import { downloadPDF } from '@/shared/exports/downloadPDF';

/** Hands the files of materials to the system, one at a time. */
export function useDownload() {
  const { t } = useTranslation('minePublicize');
  const isHere = useIsHere();
  const [downloading, setDownloading] = useState<string>();
  const isBusy = useRef(false);

  async function download({ uuid, src, download_src }: PromoMaterial) {
    const address = download_src || src;
    if (isBusy.current || !address) return;
    isBusy.current = true;
    setDownloading(uuid);
    await downloadPDF(address, t, nameFromUri(address), { isWanted: () => isHere.current });
    isBusy.current = false;
    setDownloading(undefined);
  }

  return { downloading, download };
}
