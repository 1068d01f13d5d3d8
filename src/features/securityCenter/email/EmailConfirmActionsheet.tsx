import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import pictureDark from '@/assets/images/securityCenter/edit_email_dark.png';
import picture from '@/assets/images/securityCenter/edit_email_light.png';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { cn } from '@/components/ui/cn';
import { ThemeImage } from '@/components/widgets/ThemeImage';
import { formatBanTime } from '@/core/format/duration';
import { useAppSelector } from '@/store/hooks';
import { selectBanTime, selectUserInfo } from '@/store/slice/AuthSlice';

interface EmailConfirmActionsheetProps {
  isOpen: boolean;
  onClose: () => void;
  onConfirm: () => void;
  isLoading?: boolean;
}

/** Asks whether a new address is worth what it bars. */
export function EmailConfirmActionsheet({
  isOpen,
  onClose,
  onConfirm,
  isLoading = false,
}: EmailConfirmActionsheetProps) {
  const { t } = useTranslation('securityCenter');
  const banTime = useAppSelector(selectBanTime);
  const member = useAppSelector(selectUserInfo);
  const title = t('emailConfirm.title');
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={title}
      showHeader={false}
      useKeyboardAvoidingView={false}
    >
      <View className="items-center gap-4 pb-6 pt-2">
        <ThemeImage lightImage={picture} darkImage={pictureDark} className="size-[120px]" />
        <Text role="heading" className="text-center text-lg font-semibold text-text-900">
          {title}
        </Text>
        <Text className={cn('w-full text-sm text-text-700', !banTime && 'text-center')}>
          {!!banTime && (
            <>
              {t('emailConfirm.securityNoticePrefix')}{' '}
              <Text className="text-error-500">{formatBanTime(banTime)}，</Text>
            </>
          )}
          {t('emailConfirm.limitNotice', {
            count: Number(member?.month_update_email_cnt_limit) || 0,
          })}
        </Text>
      </View>
      <View className="flex-row gap-3">
        <Button disabled={isLoading} onPress={onClose} className="h-12 flex-1 bg-background-100">
          <ButtonText className="text-text-700">{t('emailConfirm.cancel')}</ButtonText>
        </Button>
        <Button
          disabled={isLoading}
          onPress={onConfirm}
          className={cn('h-12 flex-1', isLoading && 'opacity-70')}
        >
          {isLoading && <ButtonSpinner />}
          <ButtonText>{t('emailConfirm.continue')}</ButtonText>
        </Button>
      </View>
    </CustomActionsheet>
  );
}
