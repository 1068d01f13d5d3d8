export interface AttributionOptions {
  devKey: string;
  /** The application id on Android, the store's number on iOS. */
  appId: string;
  /** Seconds to wait for the tracking consent before the first report. */
  timeToWaitForATTUserAuthorization: number;
  onDeepLink: (payload: unknown) => void;
  onInstallConversion: (data: unknown) => void;
}

/** The outside service that knows which link or campaign an install came from. */
export interface AttributionSdk {
  start(options: AttributionOptions): Promise<void>;
  /** The service's id for this install. */
  getInstallId(): Promise<string>;
  askForTrackingConsent(): Promise<void>;
  setUserId(id: string): void;
  logEvent(name: string, values: Record<string, string>): void;
}
