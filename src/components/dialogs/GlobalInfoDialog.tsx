import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { appEvents, type InfoDialogPayload } from '@/core/events';

import { ActionsheetSuccess, type AlertDialogRef } from './ActionsheetSuccess';

/** Shows what `showInfoDialog` is given. A later payload replaces what an open dialog shows. */
export function GlobalInfoDialog() {
  const { t } = useTranslation();
  const dialog = useRef<AlertDialogRef>(null);
  const [{ title, content, timer }, setPayload] = useState<InfoDialogPayload>({});

  useEffect(() => {
    const show = (payload: InfoDialogPayload) => {
      setPayload(payload);
      dialog.current?.open();
    };
    appEvents.on('SHOW_INFO_DIALOG', show);
    return () => void appEvents.off('SHOW_INFO_DIALOG', show);
  }, []);

  return (
    <ActionsheetSuccess
      ref={dialog}
      title={title}
      label={
        <View className="gap-2">
          {content ? <Text className="text-sm text-text-900">{content}</Text> : null}
          {timer ? <Text className="text-sm text-text-600">{timer}</Text> : null}
        </View>
      }
      isShowCancelButton={false}
      rightButtonText={t('gotIt')}
      blockOnLogin={false}
    />
  );
}
