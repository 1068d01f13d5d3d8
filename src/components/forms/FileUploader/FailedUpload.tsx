import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import { nameFromUri } from '@/core/upload/prepareFile';

import type { FailedFile } from './uploadSlot';

interface FailedUploadProps {
  failed: FailedFile;
  isDisabled: boolean;
  onRetry: () => void;
  onGiveUp: () => void;
}

/** The file that is missing from a field, why, and what can be done about it. */
export function FailedUpload({ failed, isDisabled, onRetry, onGiveUp }: FailedUploadProps) {
  const { t } = useTranslation();
  const { file, reason, isRefused } = failed;
  const name = file.name || nameFromUri(file.uri);
  return (
    <View className="mb-3 min-h-12 flex-row items-center rounded-lg border border-error-500 bg-background-0 ps-3">
      <View className="flex-1 py-2">
        <Text numberOfLines={1} className="text-sm font-medium text-text-700">
          {name}
        </Text>
        <ErrorMessage error={reason} />
      </View>
      {!isRefused && (
        <Pressable
          role="button"
          disabled={isDisabled}
          onPress={onRetry}
          className="h-12 justify-center px-3 active:opacity-70"
        >
          <Text className="text-sm font-medium text-info-500">{t('retry')}</Text>
        </Pressable>
      )}
      <Pressable
        role="button"
        aria-label={t('removeItem', { name })}
        disabled={isDisabled}
        onPress={onGiveUp}
        className="h-12 justify-center px-3 active:opacity-70"
      >
        <Icon name="cha" size={24} className="text-text-500" />
      </Pressable>
    </View>
  );
}
