import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { Overlay } from '@/components/ui/Overlay';
import { appEvents, type LoadingRequest } from '@/core/events';

/** Requests that end sooner show nothing: a short flash would only disturb. */
const LATE_FADE_IN = {
  animationName: { from: { opacity: 0 } },
  animationDuration: 150,
  animationDelay: 250,
  animationFillMode: 'backwards',
} as const;

/** Blocks the app while `showLoading` is in force. Shows are not counted: one `hideLoading` ends them all. */
export function GlobalLoading() {
  const { t } = useTranslation();
  const [request, setRequest] = useState<LoadingRequest>();

  useEffect(() => {
    const hide = () => setRequest(undefined);
    appEvents.on('SHOW_LOADING', setRequest);
    appEvents.on('HIDE_LOADING', hide);
    return () => {
      appEvents.off('SHOW_LOADING', setRequest);
      appEvents.off('HIDE_LOADING', hide);
    };
  }, []);

  const text = request?.text || t('loading');
  return (
    <Overlay isOpen={request !== undefined} label={text}>
      <Animated.View
        className="flex-1 items-center justify-center bg-black/20"
        style={LATE_FADE_IN}
      >
        <View
          accessible
          role="progressbar"
          aria-label={text}
          className="max-w-[70%] items-center gap-3 rounded-xl bg-black/70 px-6 pt-8 pb-5"
        >
          <View className="flex-row gap-2">
            <Dot delay={0} />
            <Dot delay={200} />
            <Dot delay={400} />
          </View>
          {request?.text ? (
            <Text className="text-center text-sm text-white">{request.text}</Text>
          ) : null}
        </View>
      </Animated.View>
    </Overlay>
  );
}

/** Hops for as long as it is drawn. The delay is part of every round, so the dots drift out of step. */
function Dot({ delay }: { delay: number }) {
  const rise = useSharedValue(0);
  useEffect(() => {
    rise.set(
      withRepeat(
        withSequence(
          withDelay(delay, withTiming(-15, { duration: 300 })),
          withTiming(0, { duration: 300 }),
          withDelay(800, withTiming(0, { duration: 0 })),
        ),
        -1,
      ),
    );
  }, [rise, delay]);
  const style = useAnimatedStyle(() => ({ transform: [{ translateY: rise.get() }] }));
  return <Animated.View className="size-2 rounded-full bg-white" style={style} />;
}
