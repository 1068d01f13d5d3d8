import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { NoDataView } from '@/components/lists/NoDataView';
import { BackButton } from '@/components/page/BackButton';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetFlatList } from '@/components/sheets/SheetScroll';
import { GlyphButton } from '@/components/widgets/GlyphButton';

import type { GroupedOption } from './groupedOption';

interface ChosenOptionsSheetProps {
  isOpen: boolean;
  onClose: () => void;
  options: readonly GroupedOption[];
  onRemove: (option: GroupedOption) => void;
  /** Stands below the list. */
  children: ReactNode;
}

/** Goes over a long choice, some of which can be taken back. */
export function ChosenOptionsSheet({
  isOpen,
  onClose,
  options,
  onRemove,
  children,
}: ChosenOptionsSheetProps) {
  const { t } = useTranslation();
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      label={t('selected')}
      title={
        <View className="flex-row items-center">
          <BackButton onPress={onClose} />
          <Text role="heading" className="shrink text-lg font-semibold text-text-900">
            {t('selected')}
          </Text>
        </View>
      }
      snapPoints={[95]}
    >
      <View className="flex-1 gap-3 pt-3">
        <SheetFlatList
          data={options}
          keyExtractor={({ value }) => value}
          renderItem={({ item }) => (
            <View className="min-h-12 flex-row items-center justify-between gap-3 ps-3 pe-1">
              <Text className="shrink text-sm text-text-900">{item.label}</Text>
              {!item.disabled && (
                <GlyphButton
                  glyph="xmark"
                  size={14}
                  label={t('removeItem', { name: item.label })}
                  onPress={() => onRemove(item)}
                />
              )}
            </View>
          )}
          ListEmptyComponent={<NoDataView className="py-10" />}
          className="flex-1 rounded-lg border border-border-100"
        />
        {children}
      </View>
    </CustomActionsheet>
  );
}
