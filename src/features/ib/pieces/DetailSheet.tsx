import type { ReactNode } from 'react';

import { InfoList, type InfoListRow } from '@/components/lists/InfoList';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Card } from '@/components/widgets/Card';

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
