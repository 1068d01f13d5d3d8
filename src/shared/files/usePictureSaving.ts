/*
 * Turns what a view shows into a picture file and hands it over through `deliver`, which ignores a
 * second request while one is running. The caller must put the returned `view` ref on the element
 * to be pictured.
 */
import { useRef } from 'react';
import type { View } from 'react-native';

import { failureMessage } from '@/core/http/envelope';
import { Toast } from '@/core/toast';
import { captureView } from '@/platform/captureView';

import { base64ToBytes } from './bytes';
import { handOver } from './handOver';
import { useDelivery } from './useDelivery';

/** Hands what a view shows to the system, as a picture of that name. */
export function usePictureSaving(fileName: string, failureText: string) {
  const view = useRef<View>(null);
  const { isDelivering, deliver } = useDelivery();

  const save = () =>
    deliver(async (delivery) => {
      // Caught inside the delivery, so a failed capture or handover ends as a toast and `save`
      // does not reject because of it.
      try {
        const picture = await captureView(view);
        await handOver(fileName, base64ToBytes(picture), delivery);
      } catch (failure) {
        Toast.error(failureMessage(failure) ?? failureText);
      }
    });

  return { view, isSaving: isDelivering, save };
}
