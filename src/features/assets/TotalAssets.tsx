import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { Card } from '@/components/widgets/Card';
import type { WalletReport } from '@/core/api/assetsApi';
import { asSent } from '@/core/format/money';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { Numeric } from '@/core/trading/types';

import { Explained } from './Explained';
import { HIDDEN } from './hidden';

const withCurrency = (label: string, currency?: string) =>
  currency ? `${label}(${currency})` : label;

interface TotalAssetsProps {
  /** The page that it stands on. */
  type: 'pandect' | 'tradingAccount';
  data: WalletReport | null | undefined;
  /** Told of each press of the eye. */
  onVisibleChange: (isVisible: boolean) => void;
}

/** What the member has in all. Nobody who looks over their shoulder sees it before they want to. */
export function TotalAssets({ type, data, onVisibleChange }: TotalAssetsProps) {
  const { t } = useTranslation(['assets', 'common']);
  const { navigate } = useAppNavigation();
  const [isVisible, setVisible] = useState(false);
  const figure = (amount?: Numeric) => (isVisible ? asSent(amount) : HIDDEN);

  function toggle(): void {
    setVisible(!isVisible);
    onVisibleChange(!isVisible);
  }

  return (
    <Card size="sm" className="gap-3">
      <View className="flex-row items-center gap-3">
        <Explained
          label={withCurrency(t('totalAssets.title'), data?.total_currency)}
          title={t('totalAssets.title')}
          text={t('totalAssets.description')}
          labelClassName="text-sm text-text-700"
        />
        <Pressable
          role="switch"
          aria-checked={isVisible}
          aria-label={t('totalAssets.title')}
          hitSlop={12}
          onPress={toggle}
          className="active:opacity-60"
        >
          <Icon name={isVisible ? 'eye' : 'eye_bi'} size={18} className="text-text-700" />
        </Pressable>
        {type === 'tradingAccount' && (
          <Button
            variant="outline"
            className="ms-auto h-8 shrink-0 px-3"
            hitSlop={6}
            onPress={() => navigate('report')}
          >
            <ButtonText className="text-xs">{t('totalAssets.report')}</ButtonText>
          </Button>
        )}
      </View>
      <Text className="text-2xl font-bold text-text-950">{figure(data?.total_amount)}</Text>
      <View className="flex-row gap-4">
        <View className="flex-1 gap-1">
          <Text className="text-xs text-text-700">
            {withCurrency(t('totalAssets.wallet'), data?.wallet_currency)}
          </Text>
          <Text className="text-sm font-semibold text-text-900">{figure(data?.wallet_amount)}</Text>
        </View>
        <Explained
          label={withCurrency(t('totalAssets.trading'), data?.trade_currency)}
          title={t('totalAssets.tradingEquityTitle')}
          text={t('totalAssets.tradingDescription')}
          className="flex-1 items-start gap-1 active:opacity-60"
        >
          <Text className="text-sm font-semibold text-text-900">{figure(data?.trade_amount)}</Text>
        </Explained>
      </View>
    </Card>
  );
}
