import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { Checkbox } from '@/components/widgets/Checkbox';
import { useThrottle } from '@/core/hooks/useThrottle';
import { useAppSelector } from '@/store/hooks';
import { selectAccountLoginId, selectAccountServerName } from '@/store/slice/AccountSlice';

import { askNoMore, closeConfirmation, type CloseRequest } from './closeConfirmation';
import { closePosition } from './orderCommands';

const { place } = closeConfirmation;

/** Asks before a position is closed. Mounted once for the whole app. */
export function ClosePositionConfirm() {
  const { t } = useTranslation('order', { keyPrefix: 'closeAlertDialog' });
  const [isLastTime, setIsLastTime] = useState(false);

  // A question about the orders of another account, or of another member, is none any more.
  const loginId = useAppSelector(selectAccountLoginId);
  const serverName = useAppSelector(selectAccountServerName);
  useEffect(() => () => closeConfirmation.close(), [loginId, serverName]);

  const confirm = useThrottle((request: CloseRequest | null | undefined) => {
    if (!request) return;
    // That the phone cannot note the wish is no reason to keep the position open.
    if (isLastTime) void askNoMore().catch(() => {});
    closePosition(request.account, request.position);
  });

  return (
    <ActionsheetSuccess<CloseRequest>
      ref={place}
      title={t('title')}
      label={t('confirmMessage')}
      leftButtonText={t('cancel')}
      rightButtonText={t('confirm')}
      onConfirm={confirm}
    >
      <View className="items-center pt-4">
        <Checkbox
          checked={isLastTime}
          indicatorShape="roundedSquare"
          onPress={() => setIsLastTime(!isLastTime)}
        >
          <Text className="text-sm text-text-700">{t('noRemind')}</Text>
        </Checkbox>
      </View>
    </ActionsheetSuccess>
  );
}
