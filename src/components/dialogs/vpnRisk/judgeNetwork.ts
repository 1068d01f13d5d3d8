export interface VpnRiskJudgement {
  isRisky: boolean;
  isVpn: boolean;
  isProxy: boolean;
  confidence: string;
  reasons: string[];
}

const LISTS = [
  'vpnInterfaces',
  'scopedVpnInterfaces',
  'configuredProxyTypes',
  'effectiveProxyTypes',
  'proxyTypes',
  'activeInterfaces',
] as const;

/** What the phone tells of its network, by the names that its system gives. */
export type VpnRiskSignals = Record<(typeof LISTS)[number], string[]> & {
  hasVpnTransport: boolean;
  hasSystemProxy: boolean;
};

const VPN_INTERFACE = /^(utun|tun|tap|ppp|ipsec|wg|tailscale)/i;

const textsOf = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((entry) => typeof entry === 'string') : [];

/** Makes whole what the phone tells, of which any part may be missing. */
export function readSignals(told: unknown): VpnRiskSignals {
  const signals = (told ?? {}) as Partial<Record<keyof VpnRiskSignals, unknown>>;
  const lists = Object.fromEntries(LISTS.map((name) => [name, textsOf(signals[name])]));
  return {
    ...(lists as Record<(typeof LISTS)[number], string[]>),
    hasVpnTransport: signals.hasVpnTransport === true,
    hasSystemProxy: signals.hasSystemProxy === true,
  };
}

export function judgeSignals(connectionType: string, signals: VpnRiskSignals): VpnRiskJudgement {
  const { scopedVpnInterfaces, configuredProxyTypes, effectiveProxyTypes, proxyTypes } = signals;
  const vpnInterfaces = signals.vpnInterfaces.length
    ? signals.vpnInterfaces
    : signals.activeInterfaces.filter((name) => VPN_INTERFACE.test(name));
  const hasTransport = signals.hasVpnTransport || connectionType === 'vpn';
  const isVpn = hasTransport || vpnInterfaces.length > 0;
  const isProxy =
    signals.hasSystemProxy ||
    [configuredProxyTypes, effectiveProxyTypes, proxyTypes].some((types) => types.length > 0);

  const reasons = [
    connectionType === 'vpn' && 'connection-type:vpn',
    hasTransport && 'vpn-transport',
    vpnInterfaces.length > 0 && `vpn-interface:${vpnInterfaces.join(',')}`,
    scopedVpnInterfaces.length > 0 && `vpn-scoped-interface:${scopedVpnInterfaces.join(',')}`,
    isProxy && 'system-proxy',
    configuredProxyTypes.length > 0 && `configured-proxy:${configuredProxyTypes.join(',')}`,
    effectiveProxyTypes.length > 0 && `effective-proxy:${effectiveProxyTypes.join(',')}`,
  ].filter((reason) => reason !== false);

  const isRisky = isVpn || isProxy;
  const confidence = hasTransport ? 'high' : isRisky ? 'medium' : 'none';
  return { isRisky, isVpn, isProxy, confidence, reasons };
}

/** The server's judgement; it writes its flags in either way. */
export interface VpnRiskReply {
  is_vpn?: boolean;
  isVpn?: boolean;
  is_proxy?: boolean;
  isProxy?: boolean;
  confidence?: string;
  reasons?: string[];
}

export function readReply(reply: VpnRiskReply | null | undefined): VpnRiskJudgement {
  const isVpn = reply?.is_vpn === true || reply?.isVpn === true;
  const isProxy = reply?.is_proxy === true || reply?.isProxy === true;
  const isRisky = isVpn || isProxy;
  return {
    isRisky,
    isVpn,
    isProxy,
    confidence: reply?.confidence || (isRisky ? 'medium' : 'none'),
    reasons: textsOf(reply?.reasons),
  };
}
