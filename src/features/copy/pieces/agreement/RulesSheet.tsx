import type { ReactNode } from 'react';

import { Footer } from '@/components/page/Footer';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { DebounceButton } from '@/components/widgets/DebounceButton';

interface RulesSheetProps {
  isOpen: boolean;
  onClose: () => void;
  title: string;
  confirmText: string;
  onConfirm: () => void;
  children: ReactNode;
}

/** What a follower accepts before money moves. */
export const RulesSheet = ({
  isOpen,
  onClose,
  title,
  confirmText,
  onConfirm,
  children,
}: RulesSheetProps) => (
  <FormSheet isOpen={isOpen} onClose={onClose} title={title} snapPoints={[70]}>
    <SheetScrollView contentContainerClassName="gap-3 px-4 py-4">{children}</SheetScrollView>
    <Footer className="px-4">
      <DebounceButton text={confirmText} debounceDelay={500} onPress={onConfirm} />
    </Footer>
  </FormSheet>
);
