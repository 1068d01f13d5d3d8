import { useTranslation } from 'react-i18next';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { Page } from '@/components/page/Page';

import { useGate } from '../pieces/gate/useGate';
import { TwinSquare } from '../twins/square/TwinSquare';
import { STANDARD_COPY } from '../twins/standard';

/** Gathers what members can copy. */
export default function CopyHub() {
  const { t } = useTranslation('followTrade');
  const { isAllowed } = useGate({ permission: STANDARD_COPY.permission, needs: [] });
  return (
    <Page title={t('myFollowTrade')} isScrollView={false} contentPadX={false} contentPadTop={false}>
      {!isAllowed && <TradeRegionWarning type={STANDARD_COPY.regionWarning} />}
      <TwinSquare product={STANDARD_COPY} tradeAllowed={isAllowed} />
    </Page>
  );
}
