import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { InfoList, type InfoListRow } from '@/components/lists/InfoList';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Card } from '@/components/widgets/Card';

import { DashedLink } from './DashedLink';

interface DetailSheetProps {
  title: string;
  isOpen: boolean;
  onClose: () => void;
  /** The height in percent of the window's. */
  percent?: number;
  /** `DetailCard`s. */
  children: ReactNode;
}

/** Shows one record of a report in full. */
export const DetailSheet = ({
  title,
  isOpen,
  onClose,
  percent = 80,
  children,
}: DetailSheetProps) => (
  <CustomActionsheet
    isOpen={isOpen}
    onClose={onClose}
    title={title}
    snapPoints={[percent]}
    isShowContentPadding={false}
    useBottomSafeArea={false}
  >
    <SheetScrollView className="bg-background-50" contentContainerClassName="gap-3 p-3 pb-8">
      {children}
    </SheetScrollView>
  </CustomActionsheet>
);

interface DetailCardProps {
  rows?: readonly InfoListRow[];
  /** Stands above the rows. */
  children?: ReactNode;
}

export const DetailCard = ({ rows, children }: DetailCardProps) => (
  <Card size="sm" className="gap-3">
    {children}
    {rows && (
      <InfoList
        data={rows}
        titleClassName="text-sm text-text-700"
        valueClassName="text-sm text-text-900"
      />
    )}
  </Card>
);

interface DetailLinkProps {
  label: string;
  /** Leads to what the value is made of. */
  onPress?: () => void;
  value: ReactNode;
}

/** A row of such a card whose label can lead on. */
export const DetailLink = ({ label, onPress, value }: DetailLinkProps) => (
  <View className="flex-row items-start justify-between gap-3">
    {onPress ? (
      <DashedLink text={label} onPress={onPress} className="text-text-700" />
    ) : (
      <Text className="shrink text-sm text-text-700">{label}</Text>
    )}
    {typeof value === 'string' || typeof value === 'number' ? (
      <Text className="shrink-0 text-sm text-text-900">{value}</Text>
    ) : (
      value
    )}
  </View>
);
