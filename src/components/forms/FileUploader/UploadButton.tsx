import { useTranslation } from 'react-i18next';
import { Pressable, Text, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';

interface UploadButtonProps {
  phase: 'idle' | 'picking' | 'uploading';
  takesPicturesOnly: boolean;
  count: number;
  maxCount: number;
  disabled: boolean;
  onPress: () => void;
  className?: string;
  style?: StyleProp<ViewStyle>;
}

export function UploadButton({
  phase,
  takesPicturesOnly,
  count,
  maxCount,
  disabled,
  onPress,
  className,
  style,
}: UploadButtonProps) {
  const { t } = useTranslation();
  const isBusy = phase !== 'idle';
  const isFull = count >= maxCount;
  const isDisabled = disabled || isBusy || isFull;

  let label = takesPicturesOnly ? t('uploadImage') : t('uploadFile');
  if (isFull) label = t('uploadLimitReached', { count: maxCount });
  if (phase === 'picking') label = t('pickingFile');
  if (phase === 'uploading') label = t('uploading');

  return (
    <Pressable
      role="button"
      aria-busy={isBusy}
      disabled={isDisabled}
      onPress={onPress}
      className={cn(
        'items-center gap-1 rounded-lg border border-dashed border-border-200 bg-background-0 px-3 py-5',
        isDisabled ? 'opacity-50' : 'active:opacity-70',
        className,
      )}
      style={style}
    >
      {isBusy ? <Spinner size={24} /> : <Icon name="Upload" className="text-text-700" />}
      <Text className="text-center text-sm font-medium text-text-700">{label}</Text>
      {count > 0 && <Text className="text-xs text-text-500">{`${count}/${maxCount}`}</Text>}
    </Pressable>
  );
}
