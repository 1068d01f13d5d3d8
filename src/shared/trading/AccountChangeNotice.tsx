import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { useAnnouncement } from '@/components/hooks/useAnnouncement';
import { Icon } from '@/components/theme/Icon';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import { useAppSelector } from '@/store/hooks';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';

/**
 * Says that what stands on the screen is for another account now: a switch can end, or be made
 * elsewhere, while a form is being filled in. Stays until the member has read it.
 */
export function AccountChangeNotice({ name }: { name: string }) {
  const account = useAppSelector(selectDefaultAccount);
  const [known, setKnown] = useState(account);
  const hasChanged = !isSameTradingAccount(known, account);
  // Who had none yet has nothing to mix up.
  if (hasChanged && !Number(known?.loginid)) setKnown(account);
  return hasChanged && known ? <Notice name={name} onClose={() => setKnown(account)} /> : null;
}

function Notice({ name, onClose }: { name: string; onClose: () => void }) {
  const { t } = useTranslation(['order', 'common']);
  const text = t('accountSwitch.changed', { account: name });
  useAnnouncement(text);
  return (
    <View aria-live="polite" className="flex-row items-start gap-2 bg-warning-0 px-3 py-2">
      <Icon name="tan" size={14} height={16} className="text-warning-500" />
      <Text className="flex-1 text-xs leading-4 text-text-900">{text}</Text>
      <Pressable role="button" aria-label={t('common:close')} hitSlop={14} onPress={onClose}>
        <Icon name="x-close" size={16} className="text-text-500" />
      </Pressable>
    </View>
  );
}
