import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { DebounceButton } from '@/components/widgets/DebounceButton';

import type { Requirement } from './requirements';

interface RequirementsSheetProps {
  isOpen: boolean;
  onClose: () => void;
  title: string;
  requirements: readonly Requirement[];
}

/** What something takes, each condition with a mark that says whether it is met. */
export function RequirementsSheet({
  isOpen,
  onClose,
  title,
  requirements,
}: RequirementsSheetProps) {
  const { t } = useTranslation();
  return (
    <CustomActionsheet isOpen={isOpen} onClose={onClose} title={title}>
      <SheetScrollView contentContainerClassName="gap-4 py-4">
        {requirements.map(({ label, value, isMet }) => (
          <View key={label} className="flex-row gap-3">
            <View
              className={cn(
                'size-5 items-center justify-center rounded-full',
                isMet ? 'bg-success-500' : 'bg-error-500',
              )}
            >
              {isMet ? (
                <Icon name="check1" size={12} className="text-text-label-white" />
              ) : (
                <Text className="text-xs font-bold text-text-label-white">!</Text>
              )}
            </View>
            <View className="flex-1 gap-0.5">
              <Text className="text-sm font-semibold text-text-950">{label}</Text>
              {value !== '' && <Text className="text-xs text-text-500">{value}</Text>}
            </View>
          </View>
        ))}
      </SheetScrollView>
      <DebounceButton text={t('confirm')} onPress={onClose} />
    </CustomActionsheet>
  );
}
