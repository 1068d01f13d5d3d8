import { Suspense, lazy, type ComponentType } from 'react';

import { Loading } from '@/components/widgets/Loading';

export type Screen = ComponentType<object>;

/** A screen whose code is fetched when its route first opens. */
export function screen(load: () => Promise<{ default: Screen }>): Screen {
  const Loaded = lazy(load);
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
