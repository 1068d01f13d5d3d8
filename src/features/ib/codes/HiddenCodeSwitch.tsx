import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { MySwitch } from '@/components/forms/MySwitch';
import { useLoaded } from '@/components/lists/useLoaded';
import { Button, ButtonText } from '@/components/ui/Button';
import { getSettingInviteCode, getShareSetting } from '@/core/api/ibInvitesApi';
import { useChangeEnd, useRecordChange } from '@/shared/changes/useRecordChange';

/** The setting holds for all codes. */
const SETTING = 'hidden_share';

/** Whether new customers see the broker's code when they register. It shows what the server holds. */
export function HiddenCodeSwitch() {
  const { t } = useTranslation('ibCustomer');
  const { t: tCommon } = useTranslation();
  const setting = useLoaded([], getShareSetting);
  const isHidden = Number(setting.data?.hidden_share) === 1;
  const { isChanging, change } = useRecordChange('inviteSetting');
  useChangeEnd('inviteSetting', setting.refresh);
  const label = t('inviteNew.regyqm');
  return (
    <View className="mx-3 mt-3 min-h-12 flex-row items-center justify-between gap-3 rounded-lg bg-background-0 px-4 py-2">
      <Text className="shrink text-sm text-text-900">{label}</Text>
      {setting.status === 'failed' ? (
        <Button variant="link" className="h-9 px-0" onPress={setting.reload}>
          <ButtonText className="text-sm">{tCommon('retry')}</ButtonText>
        </Button>
      ) : (
        <MySwitch
          aria-label={label}
          value={isHidden}
          disabled={isChanging(SETTING) || setting.status !== 'idle'}
          onValueChange={() =>
            void change(SETTING, {
              about: [label],
              send: () => getSettingInviteCode({ hidden_share: isHidden ? 0 : 1 }),
              unanswered: t('noAnswer'),
            })
          }
        />
      )}
    </View>
  );
}
