import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { Checkbox } from '@/components/widgets/Checkbox';
import { useObservable } from '@/core/observable';
import { useAppSelector } from '@/store/hooks';
import { selectAccountLoginId, selectAccountServerName } from '@/store/slice/AccountSlice';

import { askNoMore, closeConfirmation, isLastTime } from './closeConfirmation';
import { selectIsGone } from './liveOrder';
import { closePosition } from './orderCommands';
import { useTradePress } from './useTradePress';

const stopAsking = () => closeConfirmation.set(null);

/** Asks before a position is closed. Mounted once for the whole app. */
export function ClosePositionConfirm() {
  const { t } = useTranslation('order', { keyPrefix: 'closeAlertDialog' });
  const request = useObservable(closeConfirmation);
  const isTicked = useObservable(isLastTime);

  // A question about the orders of another account, or of another member, is none any more.
  const loginId = useAppSelector(selectAccountLoginId);
  const serverName = useAppSelector(selectAccountServerName);
  useEffect(() => stopAsking, [loginId, serverName]);
  // Nor is one about a position that was closed meanwhile.
  const isGone = useAppSelector(
    (state) => request !== null && selectIsGone('positions', request.position)(state),
  );
  useEffect(() => {
    if (isGone) stopAsking();
  }, [isGone]);

  const { press, isBusy } = useTradePress({
    tickets: request ? [request.position.ticket] : [],
    isOpen: request !== null,
  });
  const confirm = () =>
    press({
      aim: 'close',
      isOrder: true,
      // Done before the question came.
      asks: [],
      act() {
        if (!request) return undefined;
        // That the phone cannot note the wish is no reason to keep the position open.
        if (isTicked) void askNoMore().catch(() => {});
        stopAsking();
        return closePosition(request.account, request.position);
      },
    });

  return (
    <ActionsheetSuccess
      isOpen={request !== null}
      title={t('title')}
      label={t('confirmMessage')}
      leftButtonText={t('cancel')}
      rightButtonText={t('confirm')}
      rightButtonLoading={isBusy}
      onCancel={stopAsking}
      onConfirm={confirm}
    >
      <View className="items-center pt-4">
        <Checkbox
          checked={isTicked}
          indicatorShape="roundedSquare"
          onPress={() => isLastTime.set(!isTicked)}
        >
          <Text className="text-sm text-text-700">{t('noRemind')}</Text>
        </Checkbox>
      </View>
    </ActionsheetSuccess>
  );
}
