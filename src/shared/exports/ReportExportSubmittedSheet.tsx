import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

export type DownloadRoute = 'downloadCenter' | 'personalDownloadCenter';

interface ReportExportSubmittedSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** The report by which the download centre filters; "" for all. */
  moduleName: string;
  downloadCenterRouteName?: DownloadRoute;
}

/** Tells that the server works on a file, and leads to where it will be. */
export function ReportExportSubmittedSheet({
  isOpen,
  onClose,
  moduleName,
  downloadCenterRouteName = 'downloadCenter',
}: ReportExportSubmittedSheetProps) {
  const { t } = useTranslation('ibReport');
  const { navigate } = useAppNavigation();
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      snapPoints={[57]}
      showHeader={false}
      useBorder={false}
    >
      <View className="flex-1 items-center justify-center gap-4">
        <View className="size-16 items-center justify-center rounded-full bg-success-500">
          <Icon name="check1" size={32} className="text-text-0" />
        </View>
        <Text role="heading" className="text-center text-lg font-semibold text-text-900">
          {t('exportSubmitted.title')}
        </Text>
        <Text className="text-center text-sm text-text-700">
          {t('exportSubmitted.prefix')}
          <Text className="font-bold text-text-900">{t('exportSubmitted.downloadCenterPath')}</Text>
          {t('exportSubmitted.suffix')}
        </Text>
      </View>
      <View className="gap-3">
        <Button
          className="h-12"
          onPress={() => {
            onClose();
            navigate(downloadCenterRouteName, moduleName ? { moduleName } : undefined);
          }}
        >
          <ButtonText>{t('exportSubmitted.goDownloadCenter')}</ButtonText>
        </Button>
        <Button variant="outline" className="h-12" onPress={onClose}>
          <ButtonText>{t('common.cancel')}</ButtonText>
        </Button>
      </View>
    </CustomActionsheet>
  );
}
