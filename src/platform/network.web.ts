import type { NetworkState } from './network.types';

export type { NetworkState };

const currentState = (): NetworkState => ({
  isConnected: navigator.onLine,
  isInternetReachable: navigator.onLine,
  type: navigator.onLine ? 'other' : 'none',
});

/** Browsers know by themselves. */
export const findInternetAt = (_address: string): void => {};

export const getNetworkState = async (): Promise<NetworkState> => currentState();

export function watchNetwork(listener: (state: NetworkState) => void): () => void {
  const report = () => listener(currentState());
  report();
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  return () => {
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
}
