import { requireOptionalNativeModule } from 'expo';

interface VpnRiskNative {
  getSignals?: () => Promise<unknown>;
}

/** What the phone tells of VPNs and proxies; undefined in a build without the module. */
export const readVpnSignals = async (): Promise<unknown> =>
  requireOptionalNativeModule<VpnRiskNative>('VpnRiskNative')?.getSignals?.();
