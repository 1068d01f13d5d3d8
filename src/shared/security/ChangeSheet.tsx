import type { ReactNode } from 'react';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';

import { BanLine } from './BanLine';

/** What a sheet is given whose change the member has been verified for. */
export interface VerifiedSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** Lets the change through; the server may not have asked for one. */
  passage_key?: string;
}

interface ChangeSheetProps extends Pick<VerifiedSheetProps, 'isOpen' | 'onClose'> {
  title: string;
  /** Whether the headings say for how long the change will bar withdrawals. */
  hasBanLine?: boolean;
  /** Points between the keyboard and the sheet's end. */
  keyboardVerticalOffset?: number;
  children?: ReactNode;
}

/** The frame of a form that changes what protects the account. Its content starts anew at each opening. */
export const ChangeSheet = ({
  hasBanLine = true,
  keyboardVerticalOffset = 40,
  children,
  ...sheet
}: ChangeSheetProps) => (
  <CustomActionsheet
    {...sheet}
    subtitleComponent={hasBanLine && <BanLine />}
    keyboardVerticalOffset={keyboardVerticalOffset}
  >
    <SheetScrollView contentContainerClassName="gap-6 py-4">{children}</SheetScrollView>
  </CustomActionsheet>
);
