import { useState, type ReactNode } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

import line from '@/assets/images/assets/line.png';
import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { cn } from '@/components/ui/cn';
import { Backdrop, Overlay } from '@/components/ui/Overlay';

import { GuideBubble, type GuideBubbleProps } from './GuideBubble';

/** A step of a guide as data: a guide is a table of them. */
export interface GuideStep extends Pick<GuideBubbleProps, 'title' | 'label'> {
  picture: ImageSourcePropType;
  /** Looks like the control that the step speaks of, and is laid over it. */
  control: ReactNode;
  onBack?: () => void;
  onNext: () => void;
  /** Draws a button with this text in place of the arrow onwards. */
  doneText?: string;
}

interface GuideDialogProps {
  /** Without one the guide is closed. */
  step: GuideStep | undefined;
  /** Counts from 1. */
  number: number;
  count: number;
  /** Where the control stands in the window: its measured upper edge, or how far its lower edge is from the bottom. */
  place: { top: number } | { bottom: number };
  /** Called for the cross and for the back key. */
  onClose: () => void;
}

/** Shows one control of a dimmed screen and explains it. */
export function GuideDialog({ step, ...rest }: GuideDialogProps) {
  const isInFront = useScreenFocus();
  return (
    <Overlay
      isOpen={step !== undefined && isInFront}
      label={step?.title ?? ''}
      onRequestClose={rest.onClose}
    >
      <Backdrop />
      {step && <Step step={step} {...rest} />}
    </Overlay>
  );
}

function Step({ step, number, count, place, onClose }: GuideDialogProps & { step: GuideStep }) {
  const window = useSafeAreaFrame();
  const insets = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const { title, label, picture, control, ...moves } = step;

  const isBelow = 'top' in place;
  const wanted = isBelow ? place.top : window.height - place.bottom - height;
  // Wherever the control stands, the cross stays within reach.
  const lowest = window.height - insets.bottom - height;
  const top = Math.max(insets.top, Math.min(wanted, lowest));

  const copy = (
    <View pointerEvents="none" aria-hidden>
      {control}
    </View>
  );
  const connector = <Image source={line} className="me-6 h-16 w-3 self-end" />;
  const bubble = (
    <GuideBubble
      title={title}
      label={label}
      onClose={onClose}
      step={{ number, count, ...moves }}
      hasPointer={false}
    />
  );
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      className="absolute inset-x-3"
      // Its place is known once it has been measured.
      style={{ top, opacity: height ? 1 : 0 }}
    >
      {isBelow && copy}
      {isBelow && connector}
      <Image source={picture} className={cn('ms-4 -mb-3 size-20', isBelow && '-mt-16')} />
      {bubble}
      {!isBelow && connector}
      {!isBelow && copy}
    </View>
  );
}
