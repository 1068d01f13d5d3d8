import { formed } from '@/core/http/ask';
import { get } from '@/core/http/client';
import type { EmptyReply } from '@/core/http/replyForm';
import { getNetworkState } from '@/platform/network';
import { readVpnSignals } from '@/platform/vpnSignals';

import { VPN_RISK_NOTICE_CONFIG } from './config';
import {
  judgeSignals,
  readReply,
  readSignals,
  type VpnRiskJudgement,
  type VpnRiskReply,
  type VpnRiskSignals,
} from './judgeNetwork';

export interface VpnRiskCheckResult extends VpnRiskJudgement {
  enabled: boolean;
  mode: 'frontend' | 'backend';
  nativeSignals?: VpnRiskSignals;
}

const UNJUDGED = { isRisky: false, isVpn: false, isProxy: false, confidence: 'none' };

const unknown = () => false;
const NO_JUDGEMENT: EmptyReply<VpnRiskReply> = {
  is_vpn: unknown,
  isVpn: unknown,
  is_proxy: unknown,
  isProxy: unknown,
  reasons: [],
};

/** Judges whether the phone reaches the network through a VPN or a proxy. */
export async function checkVpnRiskNotice(): Promise<VpnRiskCheckResult> {
  const { enabled, mode, backendEndpoint } = VPN_RISK_NOTICE_CONFIG;
  if (!enabled) return { enabled, mode, ...UNJUDGED, reasons: ['disabled'] };

  if (mode === 'backend') {
    const asked = get(backendEndpoint, undefined, { showToast: false });
    const reply = await formed<VpnRiskReply>(NO_JUDGEMENT, asked);
    return { enabled, mode, ...readReply(reply.data) };
  }
  const [network, told] = await Promise.all([
    getNetworkState(),
    // Without the module's word the connection type decides.
    readVpnSignals().catch(() => undefined),
  ]);
  const signals = readSignals(told);
  const judgement = judgeSignals(network.type, signals);
  return { enabled, mode, ...judgement, nativeSignals: told ? signals : undefined };
}
