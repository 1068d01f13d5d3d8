import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { withColon } from '@/core/format/withColon';
import { failureMessage } from '@/core/http/envelope';
import { Toast } from '@/core/toast';
import { nameFromUri } from '@/core/upload/prepareFile';
import { downloadPDF } from '@/shared/files/downloadPDF';
import { getDownloadCenterSafeFileName } from '@/shared/files/fileNames';
import { handOver, type Delivery } from '@/shared/files/handOver';
import { useDelivery } from '@/shared/files/useDelivery';

import type { MaterialRow } from './useMaterials';

/** Hands the files of materials to the system. */
export function useDownload() {
  const { t } = useTranslation('minePublicize');
  const { isDelivering, deliver } = useDelivery();
  const [newest, setNewest] = useState<string>();

  async function takePicture(address: string, delivery: Delivery): Promise<void> {
    try {
      await handOver(getDownloadCenterSafeFileName(nameFromUri(address)), address, delivery);
    } catch (failure) {
      if (delivery.isWanted?.() === false) return;
      // Most languages have the colon in their text.
      const failed = withColon(t('downloadFailed').replace(/\s*[:：]$/, ''));
      Toast.error([failed, failureMessage(failure)].filter(Boolean).join(' '));
    }
  }

  const download = ({ uuid, src, download_src, kind }: MaterialRow) =>
    deliver(async (delivery) => {
      const address = download_src || src;
      if (!address) return;
      setNewest(uuid);
      if (kind.title === 'videos') await downloadPDF(address, t, nameFromUri(address), delivery);
      else await takePicture(address, delivery);
    });

  return { downloading: isDelivering ? newest : undefined, download };
}
