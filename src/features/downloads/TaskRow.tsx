import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { DownloadCenterTask } from '@/core/api/ibApi';

import { formatFileSize, formatTimestamp, getStatusText } from './taskTexts';

interface TaskRowProps {
  task: DownloadCenterTask;
  isSelected: boolean;
  isRetrying: boolean;
  onPress: () => void;
  onRetry: () => void;
}

/** An export with how far it has come. A press selects it. */
export function TaskRow({ task, isSelected, isRetrying, onPress, onRetry }: TaskRowProps) {
  const { t } = useTranslation('ibMine');
  const { file_name, module_name, file_size, generated_at, created_at } = task;
  const hasFailed = Number(task.status) === 3;
  return (
    <View className="mb-3">
      <ChoicePressable
        role="checkbox"
        aria-checked={isSelected}
        aria-label={file_name || module_name || '--'}
        onPress={onPress}
        className="flex-row items-center gap-3 rounded-lg bg-background-0 p-3 active:opacity-80"
      >
        <FileMark />
        <View className="flex-1 gap-1">
          <StatusBadge
            look="plain"
            {...getStatusText(task)}
            className={hasFailed ? 'me-16' : undefined}
          />
          <Text className="text-sm font-semibold text-text-900">{file_name || '--'}</Text>
          <Text className="text-xs text-text-700">{module_name || '--'}</Text>
          <View className="flex-row flex-wrap gap-x-3">
            <Text className="text-xs text-text-500">{formatFileSize(file_size)}</Text>
            <Text className="text-xs text-text-500">
              {formatTimestamp(generated_at || created_at)}
            </Text>
          </View>
        </View>
        <SelectionIndicator
          isSelected={isSelected}
          className={hasFailed ? 'self-end' : undefined}
        />
      </ChoicePressable>
      {hasFailed && (
        <Button
          variant="outline"
          aria-label={`${t('downloadCenterPage.actions.retry')} ${file_name}`}
          aria-busy={isRetrying}
          disabled={isRetrying}
          onPress={onRetry}
          className="absolute end-3 top-2 h-8 px-3"
        >
          {isRetrying ? (
            <ButtonSpinner />
          ) : (
            <ButtonText className="text-xs">{t('downloadCenterPage.actions.retry')}</ButtonText>
          )}
        </Button>
      )}
    </View>
  );
}

function FileMark() {
  return (
    <View aria-hidden className="size-11 items-center justify-center rounded-lg bg-background-100">
      <Icon name="file" size={18} className="text-text-700" />
      <Text className="text-[9px] font-bold text-text-700">ZIP</Text>
    </View>
  );
}

function SelectionIndicator(props: { isSelected: boolean; className?: string }) {
  const { isSelected, className } = props;
  return (
    <View
      className={cn(
        'size-5 items-center justify-center rounded-full',
        !isSelected && 'border border-border-300',
        className,
      )}
    >
      {isSelected && <Icon name="yes1" size={20} className="text-primary-950" />}
    </View>
  );
}
