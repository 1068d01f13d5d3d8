export interface NetworkState {
  isConnected: boolean | null;
  isInternetReachable: boolean | null | undefined;
  /** "wifi", "cellular", "vpn" … */
  type: string;
}
