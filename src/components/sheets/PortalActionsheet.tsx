import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SheetCore } from './SheetCore';
import { SheetHeader } from './SheetHeader';
import { SheetScrollView } from './SheetScroll';

export interface PortalActionsheetRef {
  open: () => void;
  close: () => void;
}

interface PortalActionsheetProps {
  ref?: Ref<PortalActionsheetRef>;
  /** The height, such as ["80%"] of the window's; without it the sheet is as high as its content. */
  snapPoints?: readonly `${number}%`[];
  /** The greatest height of a sheet that follows its content. */
  maxDynamicContentSize?: number;
  /** False draws neither the drag indicator nor the headings. */
  showHandle?: boolean;
  title?: string;
  /** What screen readers call a sheet without a title. */
  label?: string;
  subtitle?: string;
  subtitleComponent?: ReactNode;
  useBorder?: boolean;
  /** Stays at the bottom of the sheet while the content scrolls. */
  footerComponent?: ReactNode;
  backdropPressBehavior?: 'close' | 'none';
  hostName?: string;
  /** Called when the sheet has closed, for whatever reason. */
  onClose?: () => void;
  children?: ReactNode;
}

/** A bottom sheet that scrolls its content above a pinned footer. */
export function PortalActionsheet({
  ref,
  snapPoints,
  maxDynamicContentSize,
  showHandle = true,
  footerComponent,
  backdropPressBehavior = 'close',
  hostName,
  label,
  onClose,
  children,
  ...headings
}: PortalActionsheetProps) {
  const [isOpen, setIsOpen] = useState(false);
  const { bottom } = useSafeAreaInsets();
  useImperativeHandle(
    ref,
    () => ({ open: () => setIsOpen(true), close: () => setIsOpen(false) }),
    [],
  );

  return (
    <SheetCore
      isOpen={isOpen}
      onDismiss={() => setIsOpen(false)}
      onClosed={onClose}
      hostName={hostName}
      label={headings.title ?? label}
      percent={snapPoints?.[0] && parseFloat(snapPoints[0])}
      maxHeight={snapPoints ? undefined : maxDynamicContentSize}
      isBackdropPressable={backdropPressBehavior === 'close'}
      header={showHandle && <SheetHeader {...headings} />}
    >
      <SheetScrollView contentContainerStyle={!footerComponent && { paddingBottom: bottom }}>
        {children}
      </SheetScrollView>
      {footerComponent && <View style={{ paddingBottom: bottom }}>{footerComponent}</View>}
    </SheetCore>
  );
}
