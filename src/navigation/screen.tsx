import { Suspense, lazy, useState, type ComponentType } from 'react';

import { Loading } from '@/components/widgets/Loading';
import { APP_EVENTS, appEvents } from '@/core/events';
import { getNetworkState } from '@/platform/network';

interface Module {
  default: ComponentType<object>;
}
type Loader = () => Promise<Module>;
export type Screen = ComponentType<object> & {
  /** Loads the code before the route opens. */
  loadAhead?: () => Promise<void>;
};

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

/** Answers before it returns. React shows its spinner for any other promise, also a kept one. */
const atOnce = (module: Module) =>
  ({ then: (done: (module: Module) => void) => done(module) }) as Promise<Module>;

/** A screen whose code is loaded when its route first opens, or ahead of that. */
export function screen(load: Loader): Screen {
  let module: Module | undefined;
  const loadOnce = async () => (module = await loadWhenOnline(load));
  // Written into the component, the React Compiler would move it out of reach of `module`.
  const create = () => lazy(() => (module ? atOnce(module) : loadOnce()));
  const LoadedScreen: Screen = (props) => {
    // One for each opening, since it keeps a failure.
    const [Loaded] = useState(create);
    return (
      <Suspense fallback={<Loading />}>
        <Loaded {...props} />
      </Suspense>
    );
  };
  LoadedScreen.loadAhead = async () => {
    module = await load();
  };
  return LoadedScreen;
}
