/*
 * Shows a sheet with each manager's nickname above the matching contact card. It holds no state:
 * the parent decides when it is open and closes it through onClose. The cards get another copied
 * message than the one on the page behind.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import type { CustomerManager } from '@/core/api/customerManagerApi';

import { ContactManagerCard } from './ContactManagerCard';

interface ContactManagersSheetProps {
  /**
   * Drawn in the given order, without sorting. The ids serve as React keys, so they have to be
   * unique within the list.
   */
  managers: readonly CustomerManager[];
  isOpen: boolean;
  onClose: () => void;
}

/** Everybody who looks after the member. */
export function ContactManagersSheet({ managers, isOpen, onClose }: ContactManagersSheetProps) {
  const { t } = useTranslation('customerService');
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('exclusiveManager')}
      useBorder={false}
    >
      <SheetScrollView contentContainerClassName="gap-4 pb-2">
        {managers.map((manager) => (
          <View key={manager.id} className="gap-2">
            <Text className="text-sm font-bold text-text-900">{manager.nickname}</Text>
            <ContactManagerCard
              manager={manager}
              copiedText={t('emailCopied')}
              className="bg-background-50"
            />
          </View>
        ))}
      </SheetScrollView>
    </CustomActionsheet>
  );
}
