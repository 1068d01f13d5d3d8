import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import type { PromoMaterial } from '@/core/api/promotionApi';
import { nameFromUri } from '@/core/upload/prepareFile';
import { downloadPDF } from '@/shared/files/downloadPDF';
import { useDelivery } from '@/shared/files/useDelivery';

/** Hands the files of materials to the system. */
export function useDownload() {
  const { t } = useTranslation('minePublicize');
  const { isDelivering, deliver } = useDelivery();
  const [newest, setNewest] = useState<string>();

  const download = ({ uuid, src, download_src }: PromoMaterial) =>
    deliver(async (delivery) => {
      const address = download_src || src;
      if (!address) return;
      setNewest(uuid);
      await downloadPDF(address, t, nameFromUri(address), delivery);
    });

  return { downloading: isDelivering ? newest : undefined, download };
}
