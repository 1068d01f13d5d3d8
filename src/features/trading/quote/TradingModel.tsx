import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import { TRADE_MODE, type OrderEntryMode } from '@/core/trading/constants';

interface TradingModelProps {
  isOpen: boolean;
  onClose: () => void;
  onSelect: (mode: OrderEntryMode) => void;
  selectedMode: OrderEntryMode;
}

const MODES = [
  ['standardMode', TRADE_MODE.STANDARD],
  ['quickMode', TRADE_MODE.QUICK],
] as const;

/** Asks whether the price buttons open a page for the order or trade at once. */
export function TradingModel({ isOpen, onClose, onSelect, selectedMode }: TradingModelProps) {
  const { t } = useTranslation('trade', { keyPrefix: 'tradingMode' });
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('title')}
      showDragIndicator
      useBorder={false}
    >
      <View role="radiogroup" aria-label={t('title')} className="gap-3">
        {MODES.map(([name, mode]) => {
          const isChosen = mode === selectedMode;
          return (
            <ChoicePressable
              key={name}
              role="radio"
              aria-checked={isChosen}
              onPress={() => {
                onSelect(mode);
                onClose();
              }}
              className={cn(
                'flex-row items-center gap-3 rounded-lg border border-border-100 p-3 active:opacity-70',
                isChosen && 'border-primary-500',
              )}
            >
              <View className="flex-1 gap-1.5">
                <Text className="text-sm font-bold text-text-950">{t(`${name}.title`)}</Text>
                {(['order', 'orderView'] as const).map((point) => (
                  <View key={point} className="flex-row gap-2">
                    <Text className="text-xs leading-4 text-text-600">•</Text>
                    <Text className="flex-1 text-xs leading-4 text-text-600">
                      <Text className="font-medium text-text-900">
                        {t(`${name}.${point}Label`)}
                      </Text>
                      {`: ${t(`${name}.${point}Description`)}`}
                    </Text>
                  </View>
                ))}
              </View>
              <View className="size-4">
                {isChosen && <Icon name="yes" size={16} className="text-primary-500" />}
              </View>
            </ChoicePressable>
          );
        })}
      </View>
    </CustomActionsheet>
  );
}
