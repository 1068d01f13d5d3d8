import type { ReactNode } from 'react';

import { Footer } from '@/components/page/Footer';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { DRAG_ENDS_TYPING } from '@/platform/scrollDrag';

interface SheetFormProps {
  submitText: string;
  isBusy: boolean;
  isDisabled?: boolean;
  /** Lets a drag of the content hide the keyboard. */
  isKeyboardDragged?: boolean;
  onSubmit: () => void;
  children: ReactNode;
}

/** The content of a `FormSheet`: what is filled in, and the button that sends it. */
export const SheetForm = ({
  submitText,
  isBusy,
  isDisabled,
  isKeyboardDragged = false,
  onSubmit,
  children,
}: SheetFormProps) => (
  <>
    <SheetScrollView
      contentContainerClassName="px-4 pt-4"
      {...(isKeyboardDragged && DRAG_ENDS_TYPING)}
    >
      {children}
    </SheetScrollView>
    <Footer className="px-4">
      <DebounceButton
        text={submitText}
        debounceDelay={500}
        loading={isBusy}
        disabled={isDisabled}
        onPress={onSubmit}
      />
    </Footer>
  </>
);
