/*
 * Draws one marker of the wizard: a circle with a number or a check, a label below and half a line
 * towards each neighbour. `StepIcon` reduces its two flags to one state, from which circle, label
 * and lines take their look, with the given colours ahead of the theme's. `HalfLine` keeps an
 * animated value of its own, which runs up when the step is reached and drops back when it no
 * longer is.
 */
import { useEffect, useState } from 'react';
import { Animated, Text, View, type StyleProp, type TextStyle } from 'react-native';

import { useColorMode, useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

/** The look of the markers; `ProgressSteps` takes it for all of them. */
export interface StepIconLook {
  /**
   * The thickness of the lines between the markers, 2 by default. The ring of the active marker is
   * fixed at 3.
   */
  borderWidth?: number;
  progressBarColor?: string;
  completedProgressBarColor?: string;
  disabledStepIconColor?: string;
  activeStepIconColor?: string;
  activeStepIconBorderColor?: string;
  completedStepIconColor?: string;
  completedCheckColor?: string;
  activeStepNumColor?: string;
  disabledStepNumColor?: string;
  /**
   * Comes last in the number's styles and so wins over its colour and size. The check and the
   * label do not take it.
   */
  stepTextStyle?: StyleProp<TextStyle>;
  labelColor?: string;
  activeLabelColor?: string;
  completedLabelColor?: string;
  labelFontSize?: number;
  /**
   * Falls back to `labelFontSize`, so the active label grows only when this is given.
   */
  activeLabelFontSize?: number;
  labelFontFamily?: string;
}

interface StepIconProps extends StepIconLook {
  stepNum: number;
  label?: string;
  isFirstStep: boolean;
  isLastStep: boolean;
  isActiveStep: boolean;
  isCompletedStep: boolean;
}

/** On the light page these are fixed; on the dark one they would be lost. */
function useDefaultColors() {
  const colors = useColors();
  return useColorMode().colorMode === 'light'
    ? { pending: '#EBEBE4', pendingNum: '#FFFFFF', pendingLabel: '#D3D3D3', active: '#2D2D2D' }
    : {
        pending: colors.background200,
        pendingNum: colors.text700,
        pendingLabel: colors.text500,
        active: colors.text900,
      };
}

/** One numbered marker of a wizard, with the halves of the lines to its neighbours. */
export function StepIcon({
  stepNum,
  label,
  isFirstStep,
  isLastStep,
  isActiveStep,
  isCompletedStep,
  stepTextStyle,
  labelFontSize = 14,
  labelFontFamily,
  ...look
}: StepIconProps) {
  const colors = useColors();
  const defaults = useDefaultColors();
  // Active wins if both flags are set. A completed step shows a check in place of its number.
  const state = isActiveStep ? 'active' : isCompletedStep ? 'completed' : 'pending';

  const line = look.progressBarColor ?? defaults.pending;
  const filledLine = look.completedProgressBarColor ?? colors.border950;
  const circle = {
    active: look.activeStepIconColor ?? 'transparent',
    completed: look.completedStepIconColor ?? colors.primary950,
    pending: look.disabledStepIconColor ?? defaults.pending,
  }[state];
  const labelStyle = {
    active: {
      color: look.activeLabelColor ?? defaults.active,
      fontSize: look.activeLabelFontSize ?? labelFontSize,
    },
    completed: { color: look.completedLabelColor ?? colors.text900, fontSize: labelFontSize },
    pending: { color: look.labelColor ?? defaults.pendingLabel, fontSize: labelFontSize },
  }[state];
  // Both halves count as reached once the step is active, but the end half is then filled in the
  // colour of the line itself, so nothing shows. With step 1 of 0 to 2 active, the line from 0 to
  // 1 is filled and the one from 1 to 2 is not. On completion the end half only changes colour,
  // without running up again.
  const halfLine = {
    thickness: look.borderWidth ?? 2,
    color: line,
    isReached: state !== 'pending',
  };

  return (
    <View className="flex-1 items-center">
      <View className="h-6 w-full items-center justify-center">
        {!isFirstStep && <HalfLine side="start" {...halfLine} fill={filledLine} />}
        {!isLastStep && (
          <HalfLine side="end" {...halfLine} fill={isCompletedStep ? filledLine : line} />
        )}
        <View
          className="size-6 items-center justify-center rounded-full"
          style={[
            { backgroundColor: circle },
            isActiveStep && {
              borderWidth: 3,
              borderColor: look.activeStepIconBorderColor ?? defaults.active,
            },
          ]}
        >
          {state === 'completed' ? (
            <Icon name="gou" size={18} color={look.completedCheckColor ?? colors.text0} />
          ) : (
            <Text
              allowFontScaling={false}
              style={[
                { fontSize: 18, lineHeight: 18, fontWeight: '400' },
                {
                  color: isActiveStep
                    ? (look.activeStepNumColor ?? defaults.active)
                    : (look.disabledStepNumColor ?? defaults.pendingNum),
                },
                stepTextStyle,
              ]}
            >
              {stepNum}
            </Text>
          )}
        </View>
      </View>
      <Text
        numberOfLines={2}
        className="mt-2 max-w-[80%] text-center"
        style={[labelStyle, { fontFamily: labelFontFamily }]}
      >
        {label}
      </Text>
    </View>
  );
}

interface HalfLineProps {
  side: 'start' | 'end';
  thickness: number;
  color: string;
  /**
   * May equal `color`, which makes the filling invisible.
   */
  fill: string;
  isReached: boolean;
}

/** The line between the marker and the edge of its share. It fills when the step is reached. */
function HalfLine({ side, thickness, color, fill, isReached }: HalfLineProps) {
  // The initializer runs once per mounted line, so renders in between do not restart the
  // animation.
  const [filled] = useState(() => new Animated.Value(0));
  // Runs on mount too, so a line that is already reached fills from 0 when it first appears. Going
  // from active to completed leaves `isReached` true and starts nothing.
  useEffect(() => {
    if (isReached) {
      // The native driver cannot animate `width`, so this one runs in JavaScript.
      const spring = { toValue: 1, tension: 25, friction: 25, useNativeDriver: false };
      Animated.spring(filled, spring).start();
    } else filled.setValue(0);
  }, [filled, isReached]);

  return (
    <View
      className={cn('absolute w-[42%]', side === 'start' ? 'start-0' : 'end-0')}
      style={{ height: thickness, backgroundColor: color }}
    >
      <Animated.View
        style={{
          height: '100%',
          width: filled.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] }),
          backgroundColor: fill,
        }}
      />
    </View>
  );
}
