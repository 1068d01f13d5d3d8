import NetInfo, { NetInfoStateType, type NetInfoState } from '@react-native-community/netinfo';

import type { NetworkState } from './network.types';

export type { NetworkState };

/** Phones that don't know their network yet call it unknown, and say that they have none. */
const asKnown = ({ isConnected, isInternetReachable, type }: NetInfoState): NetworkState =>
  type === NetInfoStateType.unknown
    ? { isConnected: true, isInternetReachable: null, type }
    : { isConnected, isInternetReachable, type };

/** What begins each watch, with the way to end it. */
const watches = new Map<() => () => void, () => void>();

/**
 * An iPhone knows its network, but not whether that leads anywhere. Android asks an address of Google's,
 * which some countries don't let through, and doubts many VPNs. So the library asks this address on both.
 */
export function findInternetAt(reachabilityUrl: string): void {
  NetInfo.configure({
    reachabilityUrl,
    // Any answer will do.
    reachabilityTest: async () => true,
    useNativeReachability: false,
  });
  // That has ended them all.
  watches.forEach((_, begin) => watches.set(begin, begin()));
}

export const getNetworkState = (): Promise<NetworkState> => NetInfo.fetch().then(asKnown);

/** Reports the present state at once and then every change. Returns the way to end it. */
export function watchNetwork(listener: (state: NetworkState) => void): () => void {
  const begin = () => NetInfo.addEventListener((state) => listener(asKnown(state)));
  watches.set(begin, begin());
  return () => {
    watches.get(begin)?.();
    watches.delete(begin);
  };
}
