import { useRef, type ReactNode } from 'react';
import { Pressable, Text } from 'react-native';

import {
  CustomActionsheet,
  type CustomActionsheetRef,
} from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { DashedUnderlineText } from '@/components/widgets/DashedUnderlineText';

interface ExplainedProps {
  label: string;
  /** The heading of the explanation. */
  title: string;
  text: string;
  className?: string;
  labelClassName?: string;
  /** Stands under the label and opens the explanation too. */
  children?: ReactNode;
}

/** A label that tells what it means when it is pressed. */
export function Explained({
  label,
  title,
  text,
  className,
  labelClassName = 'text-xs text-text-700',
  children,
}: ExplainedProps) {
  const sheet = useRef<CustomActionsheetRef>(null);
  return (
    <>
      <Pressable
        role="button"
        hitSlop={10}
        onPress={() => sheet.current?.open()}
        className={className ?? 'shrink items-start active:opacity-60'}
      >
        <DashedUnderlineText className={labelClassName} underlineOffset={0}>
          {label}
        </DashedUnderlineText>
        {children}
      </Pressable>
      <CustomActionsheet ref={sheet} title={title} snapPoints={[22]}>
        <SheetScrollView>
          <Text className="py-3 text-sm text-text-700">{text}</Text>
        </SheetScrollView>
      </CustomActionsheet>
    </>
  );
}
