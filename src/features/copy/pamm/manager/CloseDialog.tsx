import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { Checkbox } from '@/components/widgets/Checkbox';

interface CloseDialogProps {
  isOpen: boolean;
  onClose: () => void;
  isClosing: boolean;
  onConfirm: () => void;
}

/** What it means to close a product, and the manager's consent. */
export function CloseDialog({ isOpen, onClose, isClosing, onConfirm }: CloseDialogProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'releasePammDetail.closeDialog' });
  const [agrees, setAgrees] = useState(false);
  // Each opening asks anew.
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    setAgrees(false);
  }
  const parts = [
    [t('preparation.title'), [t('preparation.description')]],
    [
      t('afterClose.title'),
      [t('afterClose.newInvestors'), t('afterClose.existingInvestors'), t('afterClose.forYou')],
    ],
  ] as const;
  return (
    <ActionsheetSuccess
      isOpen={isOpen}
      title={t('title')}
      label={
        <View className="gap-4">
          {parts.map(([title, texts]) => (
            <View key={title} className="gap-1.5">
              <Text className="text-sm font-semibold text-text-950">{title}</Text>
              {texts.map((text) => (
                <Text key={text} className="text-xs leading-[18px] text-text-700">
                  {text}
                </Text>
              ))}
            </View>
          ))}
          <Checkbox checked={agrees} onPress={() => setAgrees(!agrees)} className="self-start">
            <Text className="text-sm text-text-900">{t('agreeText')}</Text>
          </Checkbox>
        </View>
      }
      rightButtonClassName={agrees ? undefined : 'opacity-40'}
      rightButtonLoading={isClosing}
      onCancel={onClose}
      onConfirm={() => agrees && onConfirm()}
    />
  );
}
