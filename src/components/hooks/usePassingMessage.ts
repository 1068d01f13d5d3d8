import { useEffect, useEffectEvent } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const MOVE = { duration: 300 };

interface PassingMessage {
  /** What its look is reckoned from, while it is away and while it is there. */
  away: number;
  there: number;
  /** Milliseconds from its coming to the start of its going. */
  duration: number;
  onGone?: () => void;
  /** Another one takes its place, and its time starts anew. */
  message?: unknown;
}

/**
 * Lets a message come, stay and go by itself. Whoever puts the phone away finds it on their return, for
 * its whole time.
 */
export function usePassingMessage({
  away,
  there,
  duration,
  onGone,
  message,
}: PassingMessage): SharedValue<number> {
  const place = useSharedValue(away);
  const end = useEffectEvent(() => onGone?.());

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    function follow(state: AppStateStatus): void {
      clearTimeout(timer);
      if (/inactive|background/.test(state)) return;
      place.set(withTiming(there, MOVE));
      // Not a delay of the animation, which "reduce motion" would skip.
      timer = setTimeout(() => {
        place.set(
          withTiming(away, MOVE, (isFinished) => {
            if (isFinished) scheduleOnRN(end);
          }),
        );
      }, duration);
    }
    follow(AppState.currentState);
    const subscription = AppState.addEventListener('change', follow);
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [place, away, there, duration, message]);

  return place;
}
