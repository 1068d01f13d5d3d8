import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';

import warning from '@/assets/images/base/warning.png';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Button, ButtonText } from '@/components/ui/Button';
import { DebounceButton } from '@/components/widgets/DebounceButton';

interface DeleteConfirmActionsheetProps {
  isOpen: boolean;
  onClose: () => void;
  confirmMessage: string;
  onConfirm: () => void;
  isBusy: boolean;
}

/** Asks before a payout account is deleted. */
export function DeleteConfirmActionsheet({
  isOpen,
  onClose,
  confirmMessage,
  onConfirm,
  isBusy,
}: DeleteConfirmActionsheetProps) {
  const { t } = useTranslation('depositType', { keyPrefix: 'deleteConfirm' });
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      useBorder={false}
      useKeyboardAvoidingView={false}
    >
      <View className="items-center gap-3 pt-4 pb-6">
        <Image aria-hidden source={warning} className="size-16" />
        <Text role="heading" className="text-center text-lg font-semibold text-text-900">
          {t('title')}
        </Text>
        <Text className="text-center text-sm text-text-700">{confirmMessage}</Text>
      </View>
      <View className="flex-row gap-3">
        <Button variant="outline" className="h-12 flex-1" onPress={onClose}>
          <ButtonText>{t('cancel')}</ButtonText>
        </Button>
        <DebounceButton
          text={t('delete')}
          loading={isBusy}
          onPress={onConfirm}
          className="w-auto flex-1"
        />
      </View>
    </CustomActionsheet>
  );
}
