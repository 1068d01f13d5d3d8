import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';

import {
  CustomActionsheet,
  type CustomActionsheetProps,
} from '@/components/sheets/CustomActionsheet';

import { PickerSearch } from './PickerSearch';

export interface SearchSheetRef {
  open: () => void;
}

interface SearchSheetProps extends Pick<
  CustomActionsheetProps,
  'title' | 'snapPoints' | 'useKeyboardAvoidingView'
> {
  ref: Ref<SearchSheetRef>;
  searchPlaceholder: string;
  /** Hears the text when the keyboard's search key is pressed. */
  onSubmit?: (text: string) => void;
  /** Draws the rows that match the text. A choice closes the sheet. */
  children: (text: string, close: () => void) => ReactNode;
}

/** The sheet of a picker whose rows are searched. The field is empty at each opening. */
export function SearchSheet({
  ref,
  searchPlaceholder,
  onSubmit,
  children,
  ...sheetProps
}: SearchSheetProps) {
  const [isOpen, setOpen] = useState(false);
  const [text, setText] = useState('');
  const close = () => setOpen(false);
  useImperativeHandle(ref, () => ({
    open() {
      setText('');
      setOpen(true);
    },
  }));

  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={close}
      subtitleComponent={
        <PickerSearch
          value={text}
          placeholder={searchPlaceholder}
          onChangeText={setText}
          onSubmitEditing={({ nativeEvent }) => onSubmit?.(nativeEvent.text)}
        />
      }
      {...sheetProps}
    >
      {children(text, close)}
    </CustomActionsheet>
  );
}
