import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Icon, type IconName } from '@/components/theme/Icon';

interface SourceSheetProps {
  isOpen: boolean;
  onClose: () => void;
  onPickPicture: () => void;
  onPickDocument: () => void;
}

/** Asks where the file is: in the photo library or among the phone's files. */
export function SourceSheet({ isOpen, onClose, onPickPicture, onPickDocument }: SourceSheetProps) {
  const { t } = useTranslation();
  const choose = (pick: () => void) => () => {
    onClose();
    pick();
  };
  return (
    <CustomActionsheet isOpen={isOpen} onClose={onClose} title={t('selectAttachment')}>
      <View className="gap-3 py-4">
        <Source
          icon="upload-image"
          label={t('selectFromGallery')}
          onPress={choose(onPickPicture)}
        />
        <Source icon="upload-file" label={t('selectFromFiles')} onPress={choose(onPickDocument)} />
      </View>
    </CustomActionsheet>
  );
}

function Source({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      className="flex-row items-center gap-3 rounded-lg bg-background-50 p-4 active:opacity-70"
    >
      <Icon name={icon} size={20} className="text-text-900" />
      <Text className="text-xs text-text-900">{label}</Text>
    </Pressable>
  );
}
