import { useState, type ReactNode } from 'react';
import { I18nManager, Image, View, type ImageSourcePropType } from 'react-native';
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

/** Where a control stands in the window. Without a left edge it ends where the guide does. */
export interface ControlPlace {
  top: number;
  left?: number;
  width?: number;
}

interface GuideDialogProps {
  /** Without one the guide is closed. */
  step: GuideStep | undefined;
  /** Counts from 1. */
  number: number;
  count: number;
  /** Where the control stands in the window: its measured upper edge, or how far its lower edge is from the bottom. */
  place: ControlPlace | { bottom: number };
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

const MARGIN = 12;
/** How far what lies over a control may reach beyond its sides. */
const OVERLAP = 24;

/** The part of the guide over a control that has a left edge; what lies there stands in its middle. */
function columnOf({ left, width = 0 }: ControlPlace, window: number) {
  if (left === undefined) return undefined;
  const start = I18nManager.isRTL ? window - left - width : left;
  return {
    style: {
      marginStart: start - MARGIN - OVERLAP,
      width: width + 2 * OVERLAP,
      alignItems: 'center' as const,
    },
    /** The picture of the step stands at the other side. */
    isAtStart: start + width / 2 < window / 2,
  };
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

  const column = isBelow ? columnOf(place, window.width) : undefined;
  const copy = (
    <View pointerEvents="none" aria-hidden style={column?.style}>
      {control}
    </View>
  );
  const connector = (
    <View style={column?.style}>
      <Image source={line} className={cn('h-16 w-3', !column && 'me-6 self-end')} />
    </View>
  );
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
      <Image
        source={picture}
        className={cn('mx-4 -mb-3 size-20', isBelow && '-mt-16', column?.isAtStart && 'self-end')}
      />
      {bubble}
      {!isBelow && connector}
      {!isBelow && copy}
    </View>
  );
}
