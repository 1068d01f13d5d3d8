/*
 * Lays out the content of one wizard step, scrolling or plain, with a row of buttons beneath it.
 * `ProgressSteps` clones its active child to hand in the step, the count and the setter;
 * `ProgressStep` takes out what concerns the content and passes the rest on to `ButtonRow`. That
 * row picks the buttons from the position in the wizard and, on a press, calls the owner first and
 * the setter second. No state is kept here: the step itself lives in `ProgressSteps`.
 */
import type { ReactNode } from 'react';
import {
  Pressable,
  ScrollView,
  Text,
  View,
  type ScrollViewProps,
  type ViewProps,
} from 'react-native';

import { useColors } from '@/components/theme/ColorMode';

export interface ProgressStepProps {
  /** Stands under the step's marker. */
  label?: string;
  children?: ReactNode;
  /** Keeps Next on this step. */
  errors?: boolean;
  /**
   * Without children as well, `ProgressSteps` leaves the step's content out altogether and shows
   * the markers alone.
   */
  removeBtnRow?: boolean;
  scrollable?: boolean;
  scrollViewProps?: ScrollViewProps;
  /** For the plain view in place of the scrolling one. */
  viewProps?: ViewProps;
  /**
   * Called on every press of Next, even while `errors` holds the wizard on this step.
   */
  onNext?: () => void;
  onPrevious?: () => void;
  /**
   * The last step's button calls this and nothing else, so the wizard stays where it is.
   */
  onSubmit?: () => void;
  buttonNextText?: string;
  buttonPreviousText?: string;
  buttonFinishText?: string;
  buttonNextDisabled?: boolean;
  buttonPreviousDisabled?: boolean;
  buttonFinishDisabled?: boolean;
  buttonTopOffset?: number;
  buttonBottomOffset?: number;
  buttonHorizontalOffset?: number;
  buttonFillColor?: string;
  buttonNextTextColor?: string;
  buttonFinishTextColor?: string;
  buttonPreviousTextColor?: string;
  /**
   * Only Previous has a border; when disabled it turns transparent.
   */
  buttonBorderColor?: string;
  buttonDisabledColor?: string;
  /**
   * Used by Previous alone. Next and Submit keep their text colour when disabled and change just
   * their fill.
   */
  buttonDisabledTextColor?: string;
  /** Given by `ProgressSteps`. */
  activeStep?: number;
  stepCount?: number;
  setActiveStep?: (step: number) => void;
}

/** The content of one step of `ProgressSteps`, with the buttons that lead on and back. */
export function ProgressStep({
  children,
  removeBtnRow = false,
  scrollable = true,
  scrollViewProps,
  viewProps,
  ...buttons
}: ProgressStepProps) {
  return (
    <>
      {scrollable ? (
        <ScrollView
          className="flex-1 px-5"
          keyboardShouldPersistTaps="handled"
          {...scrollViewProps}
        >
          {children}
        </ScrollView>
      ) : (
        <View className="flex-1 px-5" {...viewProps}>
          {children}
        </View>
      )}
      {!removeBtnRow && <ButtonRow {...buttons} />}
    </>
  );
}

/**
 * The defaults make a step outside a wizard its first and last at once: 0 is not above 0, so there
 * is no Previous, and 0 equals 1 - 1, so Submit shows. Of three steps, the first has Next, the
 * second Previous and Next, the third Previous and Submit.
 */
function ButtonRow({
  errors = false,
  onNext,
  onPrevious,
  onSubmit,
  buttonTopOffset = 12,
  buttonBottomOffset = 20,
  buttonHorizontalOffset = 30,
  activeStep = 0,
  stepCount = 1,
  setActiveStep,
  ...look
}: ProgressStepProps) {
  const colors = useColors();
  const fill = look.buttonFillColor ?? colors.background950;
  const disabledFill = look.buttonDisabledColor ?? colors.background500;
  const accent = look.buttonPreviousTextColor ?? colors.background950;

  return (
    <View
      className="flex-row"
      style={{
        marginTop: buttonTopOffset,
        marginBottom: buttonBottomOffset,
        marginHorizontal: buttonHorizontalOffset,
      }}
    >
      <View className="flex-1 items-start">
        {activeStep > 0 && (
          <StepButton
            text={look.buttonPreviousText ?? 'Previous'}
            disabled={look.buttonPreviousDisabled}
            textColor={
              look.buttonPreviousDisabled ? (look.buttonDisabledTextColor ?? colors.text0) : accent
            }
            fill={look.buttonPreviousDisabled ? disabledFill : undefined}
            border={
              look.buttonPreviousDisabled
                ? 'transparent'
                : (look.buttonBorderColor ?? colors.background950)
            }
            onPress={() => {
              // The owner hears of the press before the step changes, but cannot hold it back as
              // `errors` does for Next.
              onPrevious?.();
              setActiveStep?.(activeStep - 1);
            }}
          />
        )}
      </View>
      <View className="flex-1 items-end">
        {activeStep === stepCount - 1 ? (
          <StepButton
            text={look.buttonFinishText ?? 'Submit'}
            disabled={look.buttonFinishDisabled}
            textColor={look.buttonFinishTextColor ?? colors.text0}
            fill={look.buttonFinishDisabled ? disabledFill : fill}
            onPress={() => onSubmit?.()}
          />
        ) : (
          <StepButton
            text={look.buttonNextText ?? 'Next'}
            disabled={look.buttonNextDisabled}
            textColor={look.buttonNextTextColor ?? colors.text0}
            fill={look.buttonNextDisabled ? disabledFill : fill}
            onPress={() => {
              // `errors` below is the value of the render that drew this button. State that
              // `onNext` sets therefore counts from the next render on, not for this press.
              onNext?.();
              if (!errors) setActiveStep?.(activeStep + 1);
            }}
          />
        )}
      </View>
    </View>
  );
}

interface StepButtonProps {
  text: string;
  textColor: string;
  fill?: string;
  /**
   * Undefined gives a width of 0. 'transparent' still counts as a border, so a disabled Previous
   * keeps its width of 1.
   */
  border?: string;
  disabled?: boolean;
  onPress: () => void;
}

function StepButton({ text, textColor, fill, border, disabled, onPress }: StepButtonProps) {
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      className="h-12 min-w-[120px] items-center justify-center rounded-md px-4 active:opacity-80"
      style={{ backgroundColor: fill, borderColor: border, borderWidth: border ? 1 : 0 }}
    >
      <Text numberOfLines={1} className="text-base font-medium" style={{ color: textColor }}>
        {text}
      </Text>
    </Pressable>
  );
}
