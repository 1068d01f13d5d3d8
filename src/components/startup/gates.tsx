import { hideAsync as hideSplashScreen } from 'expo-splash-screen';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { useAppActive } from '@/core/hooks/useAppActive';
import { updateBaseURL } from '@/core/http/client';
import { getNetworkState } from '@/platform/network';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import {
  fetchAppReviewConfig,
  selectAppReviewConfigReady,
} from '@/store/slice/AppReviewConfigSlice';
import { initLanguage } from '@/store/slice/LanguageSlice';

import { OfflineScreen } from './OfflineScreen';
import { chooseServer } from './server';

/** Each gate mounts what lies behind it once its own work has ended, so they run one after another. */
interface GateProps {
  children: ReactNode;
}

export const PersistGateLoading = () => (
  <View className="flex-1 items-center justify-center">
    <ActivityIndicator size="large" />
  </View>
);

export function LanguageInitializer({ children }: GateProps) {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    // A failure is kept in the slice; the app goes on in the language that it has.
    void store.dispatch(initLanguage()).finally(() => setReady(true));
  }, []);
  return ready ? children : <PersistGateLoading />;
}

export function DomainInitializer({
  children,
  loadingCompleted,
}: GateProps & { loadingCompleted?: () => void }) {
  const [state, setState] = useState<'waiting' | 'offline' | 'ready'>('waiting');
  const complete = useEffectEvent(() => loadingCompleted?.());
  // Only a restart tests the network again.
  useEffect(() => {
    async function open() {
      const isOnline = await getNetworkState().then(
        ({ isConnected }) => isConnected,
        () => true, // Requests will tell.
      );
      if (isOnline) await chooseServer().catch(() => updateBaseURL());
      setState(isOnline ? 'ready' : 'offline');
      await hideSplashScreen().catch(() => {});
      complete();
    }
    void open();
  }, []);
  if (state === 'offline') return <OfflineScreen />;
  return state === 'ready' ? children : <View className="flex-1" />;
}

export function AppReviewConfigInitializer({ children }: GateProps) {
  const ready = useAppSelector(selectAppReviewConfigReady);
  useEffect(() => {
    void store.dispatch(fetchAppReviewConfig());
  }, []);
  // Whatever they keep from the member may be open again.
  useAppActive((wasInBackground) => {
    if (wasInBackground) void store.dispatch(fetchAppReviewConfig());
  });
  return ready ? children : <View className="flex-1 bg-background-0" />;
}
