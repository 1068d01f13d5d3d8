import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';
import { shallowEqual } from 'react-redux';

import { appEvents, type InfoDialogPayload } from '@/core/events';
import { forgetWithLogin } from '@/core/memberData';
import { createObservable, useObservable } from '@/core/observable';

import { ActionsheetSuccess } from './ActionsheetSuccess';

/** What the member has yet to read; the first is on screen. */
const notices = createObservable<readonly InfoDialogPayload[]>([]);
forgetWithLogin(() => notices.set([]));

/** A notice takes the place of the last one, unless that has to be read first. */
function add(notice: InfoDialogPayload): void {
  const kept = notices.get().filter(({ isKept }) => isKept);
  if (!kept.some((other) => shallowEqual(other, notice))) notices.set([...kept, notice]);
}

/** Shows what `showInfoDialog` is given. */
export function GlobalInfoDialog() {
  const { t } = useTranslation();
  const [notice] = useObservable(notices);
  const [timesRead, setTimesRead] = useState(0);

  useEffect(() => {
    appEvents.on('SHOW_INFO_DIALOG', add);
    return () => void appEvents.off('SHOW_INFO_DIALOG', add);
  }, []);

  return (
    <ActionsheetSuccess
      // The next one comes as a dialog of its own: a hasty second press does not reach it.
      key={timesRead}
      isOpen={notice !== undefined}
      title={notice?.title}
      label={
        <View className="gap-2">
          {notice?.content ? <Text className="text-sm text-text-900">{notice.content}</Text> : null}
          {notice?.timer ? <Text className="text-sm text-text-600">{notice.timer}</Text> : null}
        </View>
      }
      isShowCancelButton={false}
      rightButtonText={t('gotIt')}
      onConfirm={() => {
        notices.set(notices.get().slice(1));
        setTimesRead(timesRead + 1);
      }}
    />
  );
}
