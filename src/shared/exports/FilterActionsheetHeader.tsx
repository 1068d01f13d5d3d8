import { Pressable, Text, View } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { Spinner } from '@/components/ui/Spinner';

interface FilterActionsheetHeaderProps {
  title: string;
  exportLabel: string;
  onExport: () => void;
  exporting?: boolean;
}

/** The title of a report's sheet of filters, beside which what they find can be exported. */
export function FilterActionsheetHeader({
  title,
  exportLabel,
  onExport,
  exporting = false,
}: FilterActionsheetHeaderProps) {
  const { info500 } = useColors();
  return (
    <View className="flex-row items-center justify-between gap-3">
      <Text role="heading" className="shrink text-lg font-semibold text-text-900">
        {title}
      </Text>
      <Pressable
        role="button"
        aria-busy={exporting}
        disabled={exporting}
        hitSlop={12}
        onPress={() => onExport()}
        className="flex-row items-center gap-1 active:opacity-60"
      >
        {exporting ? (
          <Spinner size={16} color={info500} />
        ) : (
          <Icon name="download" size={16} color={info500} />
        )}
        <Text className="text-sm text-info-500">{exportLabel}</Text>
      </Pressable>
    </View>
  );
}
