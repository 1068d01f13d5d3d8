import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { OutsidePage } from '@/shared/funding/OutsidePage';

import type { DiagnosticsContext } from './diagnostics';
import { getWithdrawDiagnosticScript } from './diagnosticScript';
import { usePageTrail } from './usePageTrail';

interface WithdrawWebViewProps {
  /** Without one the sheet is empty. */
  url: string;
  visible: boolean;
  onClose: () => void;
  onMessage: (message: unknown) => void;
  /** Called when the phone had ended the page and it begins anew, empty. */
  onRestart?: () => void;
  /** Goes into every report. */
  diagnosticsContext: DiagnosticsContext;
}

/** The page on which the member says how much they want and where it shall go. */
export function WithdrawWebView({
  url,
  visible,
  onClose,
  onMessage,
  onRestart,
  diagnosticsContext: context,
}: WithdrawWebViewProps) {
  const { t } = useTranslation('withdraw');
  const [script] = useState(getWithdrawDiagnosticScript);
  const trail = usePageTrail({ url, visible, context, onMessage });
  return (
    <OutsidePage
      page="payout"
      isOpen={visible}
      url={url}
      label={t('withdraw.iframe.title')}
      onClose={onClose}
      onMessage={trail.hear}
      onRestart={onRestart}
      scriptBeforeLoad={script}
      scriptAfterLoad={script}
      onLoadStart={(event) => trail.follow('native_load_start', event)}
      onLoadEnd={(event) => trail.followWithFlags('native_load_end', event)}
      onError={(failure) =>
        trail.followWithFlags(
          failure.statusCode === undefined ? 'native_error' : 'native_http_error',
          failure,
        )
      }
      phoneProps={{
        onLoadProgress: ({ nativeEvent }) => trail.followProgress(nativeEvent),
        onNavigationStateChange: (event) => trail.follow('native_navigation_state', event),
        onShouldStartLoadWithRequest(request) {
          trail.follow('native_should_start_request', request);
          return true;
        },
      }}
    />
  );
}
