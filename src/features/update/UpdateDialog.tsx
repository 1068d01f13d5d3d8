import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { ActionsheetSuccess, type AlertDialogRef } from '@/components/dialogs/ActionsheetSuccess';
import { Checkbox } from '@/components/widgets/Checkbox';
import type { VersionInfo } from '@/core/types';
import { isDevelopmentHost, quitApp } from '@/platform/appControl';
import { handleUpdate, setDontRemindForVersion, setRemindLater } from '@/shared/update/updateCheck';

export interface UpdateDialogRef {
  open: () => void;
  close: () => void;
}

interface UpdateDialogProps {
  ref?: Ref<UpdateDialogRef>;
  versionInfo: VersionInfo;
  /** The app cannot be used until it is updated. */
  isForceUpdate: boolean;
  onCancel?: () => void;
  onUpdate?: () => void;
  onVisibilityChange?: (isOpen: boolean) => void;
}

export function UpdateDialog({
  ref,
  versionInfo,
  isForceUpdate,
  onCancel,
  onUpdate,
  onVisibilityChange,
}: UpdateDialogProps) {
  const { t } = useTranslation('common');
  const dialog = useRef<AlertDialogRef>(null);
  const [isMuted, setIsMuted] = useState(false);

  useImperativeHandle(ref, () => ({
    open() {
      if (!isDevelopmentHost()) dialog.current?.open();
    },
    close: () => dialog.current?.close(),
  }));

  function putOff() {
    void (isMuted ? setDontRemindForVersion(versionInfo.ver ?? '') : setRemindLater());
    onCancel?.();
  }

  return (
    <ActionsheetSuccess
      ref={dialog}
      title={t('alertDialog.updateDialog.title')}
      label={versionInfo.content || t('alertDialog.updateDialog.defaultMessage')}
      isShowCancelButton={!isForceUpdate || !!quitApp}
      leftButtonText={t(`alertDialog.updateDialog.${isForceUpdate ? 'closeApp' : 'cancel'}`)}
      rightButtonText={t('alertDialog.updateDialog.updateNow')}
      leftButtonCloseOnPress={!isForceUpdate}
      rightButtonCloseOnPress={!isForceUpdate}
      onCancel={isForceUpdate ? quitApp : putOff}
      onConfirm={() => void handleUpdate(versionInfo).then(onUpdate)}
      onVisibilityChange={onVisibilityChange}
    >
      {!isForceUpdate && (
        <View className="mt-4 flex-row justify-center">
          <Checkbox checked={isMuted} onPress={() => setIsMuted(!isMuted)}>
            <Text className="text-sm text-text-900">
              {t('alertDialog.updateDialog.dontRemindAgain')}
            </Text>
          </Checkbox>
        </View>
      )}
    </ActionsheetSuccess>
  );
}
