import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';

import { getCopyTradingModes } from '../pieces/vocabulary';

interface CopyTradingModeDescriptionProps {
  isOpen: boolean;
  onClose: () => void;
}

/** Explains how the copy products differ. */
export function CopyTradingModeDescription({ isOpen, onClose }: CopyTradingModeDescriptionProps) {
  const { t } = useTranslation('followTrade');
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('titles.copyTradingModeDescription')}
      snapPoints={[70]}
    >
      <SheetScrollView contentContainerClassName="gap-3 py-3">
        {getCopyTradingModes().map(({ id, title, details }) => (
          <View key={id} className="gap-2 rounded-lg bg-background-50 p-3">
            <Text className="text-sm font-semibold text-text-950">{`${id}. ${title}`}</Text>
            {details.map((detail) => (
              <View key={detail.title} className="flex-row gap-2">
                <Text className="text-sm text-text-700">•</Text>
                <Text className="flex-1 text-sm text-text-700">
                  <Text className="font-semibold text-text-900">{`${detail.title}：`}</Text>
                  {detail.content}
                </Text>
              </View>
            ))}
          </View>
        ))}
      </SheetScrollView>
    </CustomActionsheet>
  );
}
