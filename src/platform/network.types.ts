export interface NetworkState {
  /** Also while the phone does not know yet: requests will tell. */
  isConnected: boolean;
  isInternetReachable: boolean | null | undefined;
  /** "wifi", "cellular", "vpn" … */
  type: string;
}
