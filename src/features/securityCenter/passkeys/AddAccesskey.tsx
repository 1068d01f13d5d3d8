/*
 * Shows a short invitation in a sheet with one button that hands the press to `onAdd`. The
 * registering flag comes from the owner and not from state in here, so a sheet that is closed and
 * opened again still shows a registration that is under way and keeps its button disabled.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { ChangeSheet } from '@/shared/security/ChangeSheet';

interface AddAccesskeyProps {
  isOpen: boolean;
  onClose: () => void;
  /** A passkey is being made, perhaps since an earlier opening of the sheet. */
  isRegistering: boolean;
  /**
   * Starts the addition; the button does not close the sheet, which is left to the owner.
   */
  onAdd: () => void;
}

/** Invites the member to make a passkey on this device. */
export function AddAccesskey({ isOpen, onClose, isRegistering, onAdd }: AddAccesskeyProps) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'accesskey' });
  return (
    <ChangeSheet isOpen={isOpen} onClose={onClose} title={t('sheetTitle')}>
      <View className="flex-row items-center gap-3 rounded-lg bg-background-50 p-4">
        <Icon name="key-user" className="text-text-900" />
        <View className="flex-1 gap-1">
          <Text className="text-sm font-medium text-text-900">{t('promptTitle')}</Text>
          <Text className="text-xs text-text-700">{t('promptDesc')}</Text>
        </View>
      </View>
      <DebounceButton
        text={t(isRegistering ? 'adding' : 'addNow')}
        disabled={isRegistering}
        onPress={onAdd}
      />
    </ChangeSheet>
  );
}
