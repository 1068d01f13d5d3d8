import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import type { PublishedSmartCopySignal } from '@/core/api/smartCopyPublisherApi';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { CardButtons } from '@/shared/accounts/CardButtons';
import { switchAccount } from '@/shared/accounts/switchAccount';
import { trade } from '@/store/trading/useTrade';

import { currencyOf } from './release';

interface ReleaseButtonsProps {
  release: PublishedSmartCopySignal;
  onMore: () => void;
  onShare: () => void;
}

/** What can be done with a live signal, and with the account that carries it. */
export function ReleaseButtons({ release, onMore, onShare }: ReleaseButtonsProps) {
  const { t } = useTranslation('qelRelease', { keyPrefix: 'releaseItem.actions' });
  const { t: account } = useTranslation('real');
  const { confirmDeposit } = useAppNavigation();
  const { ext_id, real_loginid = '', mt_server_id } = release;
  return (
    <View className="border-t border-border-50 p-3">
      <CardButtons
        buttons={[
          { label: account('more'), glyph: 'more', onPress: onMore },
          { label: t('share'), glyph: 'link', onPress: onShare },
          {
            label: t('trade'),
            glyph: 'sysbol',
            onPress: () =>
              void switchAccount(ext_id ?? '', {
                isBlocking: true,
                moveApp: () => trade.goTradePage(),
              }),
          },
          {
            label: t('deposit'),
            glyph: 'rujin',
            isMain: true,
            onPress: () =>
              confirmDeposit({
                account: {
                  value: real_loginid,
                  server_id: mt_server_id,
                  currency: currencyOf(release),
                },
              }),
          },
        ]}
      />
    </View>
  );
}
