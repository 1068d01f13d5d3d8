import { Component, createContext, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { cn } from '@/components/ui/cn';
import { KeyboardRoom } from '@/components/ui/KeyboardRoom';
import { Backdrop } from '@/components/ui/Overlay';
import { covered } from '@/platform/covered';

import { useSheetLayer } from './useSheetLayer';
import { useSheetMotion } from './useSheetMotion';

/** Points below the status bar that the tallest sheet leaves free. */
const TOP_GAP = 12;

export interface SheetPanelProps {
  isOpen: boolean;
  /** Called when the user drags the sheet down, taps beside it or uses the back key. */
  onDismiss: () => void;
  dismissals: number;
  onLeft: () => void;
  /** What screen readers call the sheet. */
  label?: string;
  /** In percent of the window's height. Without it the sheet is as high as its content. */
  percent?: number;
  maxHeight?: number;
  /** The top of the sheet; it can be dragged. */
  header?: ReactNode;
  isBackdropPressable?: boolean;
  avoidsKeyboard?: boolean;
  keyboardOffset?: number;
  className?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

type Dragging = Pick<ReturnType<typeof useSheetMotion>, 'drag' | 'isDragged'>;

/** Lets a scrolling child drag the sheet. */
export const SheetDragContext = createContext<Dragging | null>(null);

/** Keeps showing what it showed while the sheet leaves, whatever its owner makes of the content meanwhile. */
class Still extends Component<{ isStill: boolean; children: ReactNode }> {
  override shouldComponentUpdate({ isStill }: { isStill: boolean }) {
    return !isStill;
  }
  override render() {
    return this.props.children;
  }
}

export function SheetPanel({
  isOpen,
  onDismiss,
  dismissals,
  onLeft,
  label,
  percent,
  maxHeight = Infinity,
  header,
  isBackdropPressable = true,
  avoidsKeyboard = true,
  keyboardOffset = 0,
  className,
  style,
  children,
}: SheetPanelProps) {
  // A sheet waits, as it is, for its screen to come back to the front.
  const isInFront = useScreenFocus();
  const { view, zIndex, isCovered } = useSheetLayer(isOpen && isInFront, onDismiss);
  const windowHeight = useSafeAreaFrame().height;
  const { top, left, right } = useSafeAreaInsets();
  const room = windowHeight - top - TOP_GAP;
  const { setHeight, panelStyle, backdropStyle, ...dragging } = useSheetMotion({
    isOpen,
    dismissals,
    onDismiss,
    onLeft,
  });

  return (
    <View
      pointerEvents={isInFront ? 'box-none' : 'none'}
      style={[StyleSheet.absoluteFill, { zIndex, opacity: isInFront ? 1 : 0 }]}
      {...covered(isCovered || !isInFront || !isOpen)}
    >
      <Animated.View
        pointerEvents={isOpen ? 'auto' : 'none'}
        style={[StyleSheet.absoluteFill, backdropStyle]}
      >
        <Backdrop onPress={isBackdropPressable ? onDismiss : undefined} />
      </Animated.View>
      <Animated.View
        ref={view}
        role="dialog"
        aria-modal
        aria-label={label}
        tabIndex={-1}
        onAccessibilityEscape={onDismiss}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        className="absolute inset-x-0 bottom-0 web:outline-none"
        // What is pressed on a sheet that leaves reaches neither it nor what lies behind it.
        pointerEvents={isOpen ? 'auto' : 'box-only'}
        style={[{ maxHeight: Math.min(room, maxHeight) }, panelStyle]}
      >
        <View
          className={cn(
            'shrink overflow-hidden rounded-t-2xl border-t border-border-50 bg-background-0',
            className,
          )}
          style={style}
        >
          <Still isStill={!isOpen}>
            <SheetDragContext value={dragging}>
              <View
                className="shrink"
                style={[
                  { paddingLeft: left, paddingRight: right },
                  percent !== undefined && { height: (windowHeight * percent) / 100 },
                ]}
              >
                {header && (
                  <GestureDetector gesture={dragging.drag()}>
                    <View collapsable={false}>{header}</View>
                  </GestureDetector>
                )}
                {children}
              </View>
              {avoidsKeyboard && <KeyboardRoom isActive={!isCovered} extra={keyboardOffset} />}
            </SheetDragContext>
          </Still>
        </View>
      </Animated.View>
    </View>
  );
}
