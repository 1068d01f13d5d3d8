import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Button, ButtonText } from '@/components/ui/Button';
import { getSyncTradeDataOfOutAccount } from '@/core/api/accountApi';
import { tellRefusal } from '@/core/http/client';
import { announce } from '@/shared/changes/announce';

import type { AccountSheetProps } from './accountSheets';

/** Has the server fetch the older orders of a signal whose account is at another broker. */
export function SyncHistoryInstructions({
  signal_id,
  isOpen,
  onClose,
}: AccountSheetProps<'syncHistory'>) {
  const { t } = useTranslation('file', { keyPrefix: 'syncHistory' });

  /** It can take a while, and nobody waits for it. */
  function confirm(): void {
    if (!isOpen) return;
    announce(getSyncTradeDataOfOutAccount({ signal_id: String(signal_id) }), t('success')).catch(
      tellRefusal,
    );
    onClose();
  }

  return (
    <CustomActionsheet isOpen={isOpen} onClose={onClose} title={t('title')}>
      <Text className="py-4 text-sm leading-6 text-text-700">{t('content')}</Text>
      <View className="flex-row gap-3">
        <Button variant="outline" className="h-12 flex-1" onPress={onClose}>
          <ButtonText>{t('cancelBtn')}</ButtonText>
        </Button>
        <Button className="h-12 flex-1" onPress={confirm}>
          <ButtonText>{t('sureBtn')}</ButtonText>
        </Button>
      </View>
    </CustomActionsheet>
  );
}
