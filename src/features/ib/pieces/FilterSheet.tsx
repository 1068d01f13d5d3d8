import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Footer } from '@/components/page/Footer';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Button, ButtonText } from '@/components/ui/Button';
import { FilterActionsheetHeader } from '@/shared/exports/FilterActionsheetHeader';

interface FilterSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** Starts an export of what the fields would find. Without it none is offered. */
  onExport?: () => void;
  isExporting?: boolean;
  /** Puts the fields back; the sheet stays open. */
  onReset: () => void;
  onConfirm: () => void;
  /** The height in percent of the window's. */
  percent?: number;
  children: ReactNode;
}

/** The frame of a report's filters. `useOpening` has its fields start from what the list shows. */
export function FilterSheet({
  isOpen,
  onClose,
  onExport,
  isExporting,
  onReset,
  onConfirm,
  percent = 85,
  children,
}: FilterSheetProps) {
  const { t } = useTranslation('ibReport');
  const title = t('directFilter.title');
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      snapPoints={[percent]}
      useBorder={false}
      useBottomSafeArea={false}
      isShowContentPadding={false}
      label={title}
      title={
        onExport ? (
          <FilterActionsheetHeader
            title={title}
            exportLabel={t('directFilter.export')}
            onExport={onExport}
            exporting={isExporting}
          />
        ) : (
          title
        )
      }
    >
      <SheetScrollView contentContainerClassName="px-3 pt-2">{children}</SheetScrollView>
      <Footer className="flex-row gap-3">
        <View className="flex-1">
          <Button variant="outline" className="h-12" onPress={onReset}>
            <ButtonText>{t('tradeFilter.reset')}</ButtonText>
          </Button>
        </View>
        <View className="flex-1">
          <Button className="h-12" onPress={onConfirm}>
            <ButtonText>{t('directFilter.confirm')}</ButtonText>
          </Button>
        </View>
      </Footer>
    </CustomActionsheet>
  );
}
