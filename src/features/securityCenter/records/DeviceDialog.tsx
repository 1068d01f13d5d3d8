import type { Ref } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess, type AlertDialogRef } from '@/components/dialogs/ActionsheetSuccess';
import { useColors } from '@/components/theme/ColorMode';

import type { DeviceChange } from './useDeviceChanges';

interface DeviceDialogProps {
  ref: Ref<AlertDialogRef>;
  /** What the member has pressed, which a list that reloads behind the dialog does not change. */
  change: DeviceChange | undefined;
  onConfirm: () => void;
}

/** Asks before a device is signed out or forgotten. */
export function DeviceDialog({ ref, change, onConfirm }: DeviceDialogProps) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'deviceManage.dialogs' });
  const { textLabelWhite } = useColors();
  const { os = '', browser = '', browser_version = '' } = change?.device ?? {};
  const texts =
    change?.action === 'remove'
      ? {
          title: t('delete.title'),
          label: t('delete.message', { os, browser, browser_version }),
          rightButtonText: t('delete.buttonText'),
          rightButtonClassName: 'bg-error-500',
          rightButtonTextStyle: { color: textLabelWhite },
        }
      : { title: t('confirm.title'), label: t('confirm.message') };
  return <ActionsheetSuccess ref={ref} {...texts} onConfirm={onConfirm} />;
}
