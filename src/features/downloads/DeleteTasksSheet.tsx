import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';

import warning from '@/assets/images/base/warning.png';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Button, ButtonText } from '@/components/ui/Button';
import { DebounceButton } from '@/components/widgets/DebounceButton';

interface DeleteTasksSheetProps {
  isOpen: boolean;
  isBusy: boolean;
  close: () => void;
  confirm: () => void;
}

export function DeleteTasksSheet({ isOpen, isBusy, close, confirm }: DeleteTasksSheetProps) {
  const { t } = useTranslation('ibMine', { keyPrefix: 'downloadCenterPage' });
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={close}
      showHeader={false}
      useBorder={false}
      useKeyboardAvoidingView={false}
    >
      <View className="items-center gap-3 pt-4 pb-6">
        <Image aria-hidden source={warning} className="size-16" />
        <Text role="heading" className="text-center text-lg font-semibold text-text-900">
          {t('deleteSheet.title')}
        </Text>
        <Text className="text-center text-sm text-text-700">{t('deleteSheet.description')}</Text>
      </View>
      <View className="flex-row gap-3">
        <Button variant="outline" className="h-12 flex-1" onPress={close}>
          <ButtonText>{t('actions.back')}</ButtonText>
        </Button>
        <DebounceButton
          text={t('actions.confirmDelete')}
          loading={isBusy}
          onPress={confirm}
          className="w-auto flex-1"
        />
      </View>
    </CustomActionsheet>
  );
}
