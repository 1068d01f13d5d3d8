import { Suspense, lazy, type ComponentType } from 'react';

import { Loading } from '@/components/widgets/Loading';
import { APP_EVENTS, appEvents } from '@/core/events';
import { getNetworkState } from '@/platform/network';

export type Screen = ComponentType<object>;
type Loader = () => Promise<{ default: Screen }>;

/** Browsers fetch the code of a screen. One that opens while the network is lost waits for it. */
async function loadWhenOnline(load: Loader): ReturnType<Loader> {
  try {
    return await load();
  } catch (failure) {
    if ((await getNetworkState()).isConnected) throw failure;
    await new Promise<void>((resolve) => appEvents.once(APP_EVENTS.NETWORK_RECONNECTED, resolve));
    return load();
  }
}

/** A screen whose code is loaded when its route first opens. */
export function screen(load: Loader): Screen {
  const Loaded = lazy(() => loadWhenOnline(load));
  return function LoadedScreen(props) {
    return (
      <Suspense fallback={<Loading />}>
        <Loaded {...props} />
      </Suspense>
    );
  };
}

/** For the routes whose screens are still to come. */
export const comingSoon = screen(() => import('./ComingSoon'));
