import { useRef } from 'react';
import type { View } from 'react-native';

import { failureMessage } from '@/core/http/envelope';
import { Toast } from '@/core/toast';
import { captureView } from '@/platform/captureView';
import { base64ToBytes } from '@/shared/files/bytes';
import { handOver } from '@/shared/files/handOver';
import { useDelivery } from '@/shared/files/useDelivery';

const FILE_NAME = 'invitation.png';

/** Hands a drawn code to the system as a picture. */
export function useQrCodeSaving(failureText: string) {
  /** The view that holds the code. */
  const qrCode = useRef<View>(null);
  const { isDelivering, deliver } = useDelivery();

  const save = () =>
    deliver(async (delivery) => {
      try {
        const picture = await captureView(qrCode);
        await handOver(FILE_NAME, base64ToBytes(picture), delivery);
      } catch (failure) {
        Toast.error(failureMessage(failure) ?? failureText);
      }
    });

  return { qrCode, isSaving: isDelivering, save };
}
