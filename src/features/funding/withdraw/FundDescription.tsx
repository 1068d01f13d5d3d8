import { Decimal } from 'decimal.js';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import type { Numeric } from '@/core/trading/types';

const KINDS = ['walletAccount', 'mtAccountNoPosition', 'mtAccountWithPosition'] as const;

interface FundDescriptionProps {
  isOpen: boolean;
  onClose: () => void;
  /** The part of the margin that has to stay, such as 0.5. */
  bonus?: Numeric;
}

/** Explains how much of each kind of account can be withdrawn. */
export function FundDescription({ isOpen, onClose, bonus }: FundDescriptionProps) {
  const { t } = useTranslation('withdraw');
  const isKnown = bonus !== undefined && bonus !== '' && Number.isFinite(Number(bonus));
  const multiplier = isKnown
    ? `${new Decimal(bonus).times(100).toDecimalPlaces(2).toString()}%`
    : t('withdraw.fundDescription.multiplier');
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('withdraw.fundDescription.title')}
      snapPoints={[40]}
    >
      <SheetScrollView contentContainerClassName="gap-4 py-2">
        {KINDS.map((kind) => (
          <View key={kind} className="gap-1">
            <Text className="text-sm font-medium text-text-900">
              {`• ${t(`withdraw.fundDescription.${kind}`)}：`}
            </Text>
            <Text className="ps-3 text-sm text-text-700">
              {t(`withdraw.fundDescription.${kind}Content`, { bonus: multiplier })}
            </Text>
          </View>
        ))}
      </SheetScrollView>
    </CustomActionsheet>
  );
}
