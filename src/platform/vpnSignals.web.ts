/** A browser tells nothing of VPNs and proxies. */
export const readVpnSignals = async (): Promise<unknown> => undefined;
