interface VpnRiskNoticeConfig {
  /** While this is false nothing is checked, requested or stored. */
  enabled: boolean;
  /** Who judges the network: the phone or the server. */
  mode: 'frontend' | 'backend';
  pollIntervalMs: number;
  backendEndpoint: string;
  storagePrefix: string;
}

const interval = Number(process.env.EXPO_PUBLIC_VPN_RISK_POLL_INTERVAL_MS);

export const VPN_RISK_NOTICE_CONFIG: VpnRiskNoticeConfig = {
  enabled: false,
  mode: process.env.EXPO_PUBLIC_VPN_RISK_CHECK_MODE === 'backend' ? 'backend' : 'frontend',
  pollIntervalMs: interval > 0 && interval < Infinity ? interval : 600_000,
  backendEndpoint: process.env.EXPO_PUBLIC_VPN_RISK_CHECK_URL || '/member/vpn-risk/check',
  storagePrefix: 'qel:vpn-risk-notice:v2',
};
