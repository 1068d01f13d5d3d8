import NetInfo from '@react-native-community/netinfo';

import type { NetworkState } from './network.types';

export type { NetworkState };

export const getNetworkState = (): Promise<NetworkState> => NetInfo.fetch();

/** Reports the present state at once and then every change. Returns the way to end it. */
export const watchNetwork = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener(listener);
