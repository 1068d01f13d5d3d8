import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '../ActionsheetSuccess';
import { globalDialogs } from '../globalDialogs';

import { useVpnRiskNotice } from './useVpnRiskNotice';
import { VpnRiskNoticeContent } from './VpnRiskNoticeContent';

const { place } = globalDialogs.vpnRisk;

/** Warns of a VPN or a proxy. Both buttons let the member go on. */
export function VpnRiskDialog() {
  const { t } = useTranslation();
  const [dontRemindToday, setDontRemindToday] = useState(false);
  const { persistVpnRiskNoticeSnoozeForToday } = useVpnRiskNotice(globalDialogs.vpnRisk);

  function leave() {
    // A choice that cannot be kept holds until the app ends.
    if (dontRemindToday) persistVpnRiskNoticeSnoozeForToday().catch(() => {});
  }

  return (
    <ActionsheetSuccess
      ref={place}
      title={t('alertDialog.vpnRiskNotice.title')}
      label={
        <VpnRiskNoticeContent
          dontRemindToday={dontRemindToday}
          onDontRemindTodayChange={setDontRemindToday}
        />
      }
      leftButtonText={t('alertDialog.vpnRiskNotice.cancelText')}
      rightButtonText={t('alertDialog.vpnRiskNotice.confirmText')}
      onCancel={leave}
      onConfirm={leave}
      stackButtons
      wrapButtonText
      blockOnLogin={false}
      // Each notice starts without the tick.
      onVisibilityChange={() => setDontRemindToday(false)}
    />
  );
}
