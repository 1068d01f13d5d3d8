import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { useOpening } from '@/components/sheets/useOpening';
import { Button, ButtonText } from '@/components/ui/Button';
import type { InviteGroupKey } from '@/shared/invitations/inviteGroups';

import { InviteCustomerSheet } from './invite/InviteCustomerSheet';

/** Offers the link that brings the broker new customers. */
export function InviteBanner() {
  const { t } = useTranslation('panelIb');
  const sheet = useOpening();
  const [group, setGroup] = useState<InviteGroupKey>();
  return (
    <View className="mx-3 mt-3 flex-row items-center gap-3 rounded-lg bg-primary-50 p-4">
      <View className="min-w-0 flex-1 gap-1">
        <Text className="text-sm font-semibold text-text-950">{t('inviteCustomer')}</Text>
        <Text className="text-xs text-text-700">{t('inviteCustomerDesc')}</Text>
      </View>
      <Button className="h-9 px-4" onPress={() => sheet.open()}>
        <ButtonText className="text-sm">{t('invite')}</ButtonText>
      </Button>
      {sheet.key > 0 && (
        <InviteCustomerSheet
          key={sheet.key}
          isOpen={sheet.isOpen}
          onClose={sheet.close}
          group={group}
          onGroup={setGroup}
        />
      )}
    </View>
  );
}
