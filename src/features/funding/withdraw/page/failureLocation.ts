/** The page around, the page in its frame, or somebody else's. */
type Layer = 'unknown' | 'outer_container' | 'final_withdraw_page' | 'third_party_resource';

export function classifyEventLayer(
  host: string,
  { outerHost, finalHost }: { outerHost: string; finalHost: string },
): Layer {
  if (!host) return 'unknown';
  if (host === outerHost) return 'outer_container';
  return host === finalHost ? 'final_withdraw_page' : 'third_party_resource';
}

const STAGES: Record<string, string> = {
  resource_error: 'resource_load',
  security_policy_violation: 'security_policy',
  invalid_withdraw_url: 'url_generation',
};

export function inferStage(diagnosticType: string): string {
  if (diagnosticType.startsWith('native_')) return 'native_navigation';
  if (diagnosticType.startsWith('iframe_')) return 'iframe_load';
  return STAGES[diagnosticType] ?? 'container_runtime';
}

interface Evidence {
  eventLayer: Layer;
  hasInvalidUrl: boolean;
  isFrameMissing: boolean;
}

/** Where a failure most likely lies. */
export function inferFailureLocation(
  diagnosticType: string,
  { eventLayer, hasInvalidUrl, isFrameMissing }: Evidence,
): string {
  if (hasInvalidUrl) return 'url_generation';
  const isInside = eventLayer === 'final_withdraw_page' || eventLayer === 'third_party_resource';
  switch (diagnosticType) {
    case 'invalid_withdraw_url':
      return 'url_generation';
    case 'iframe_missing_timeout':
    case 'iframe_src_missing_timeout':
      return 'iframe_container';
    case 'container_script_timeout':
      return 'outer_container';
    case 'native_error':
      return 'webview_native';
    case 'native_http_error':
    case 'resource_error':
    case 'security_policy_violation':
      return isInside ? eventLayer : 'outer_container';
    case 'iframe_error':
      return eventLayer === 'final_withdraw_page' ? eventLayer : 'iframe_container';
    default:
      return isFrameMissing ? 'iframe_container' : eventLayer;
  }
}
