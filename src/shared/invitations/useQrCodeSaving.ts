import { useRef, useState } from 'react';
import type { View } from 'react-native';

import { failureMessage } from '@/core/http/envelope';
import { Toast } from '@/core/toast';
import { captureView } from '@/platform/captureView';
import { base64ToBytes } from '@/shared/exports/bytes';
import { handOver } from '@/shared/exports/handOver';

const FILE_NAME = 'invitation.png';

/** Hands a drawn code to the system as a picture, one at a time. */
export function useQrCodeSaving(failureText: string) {
  /** The view that holds the code. */
  const qrCode = useRef<View>(null);
  const [isSaving, setSaving] = useState(false);

  async function save(): Promise<void> {
    if (isSaving || !qrCode.current) return;
    setSaving(true);
    try {
      const picture = await captureView(qrCode);
      // The system's sheet stays open for as long as the member likes.
      await handOver(FILE_NAME, base64ToBytes(picture), { onShare: () => setSaving(false) });
    } catch (failure) {
      Toast.error(failureMessage(failure) ?? failureText);
    }
    setSaving(false);
  }

  return { qrCode, isSaving, save };
}
