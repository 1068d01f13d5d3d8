import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { TURN, useNetworkReturn } from '@/components/hooks/useNetworkReturn';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { watchNetwork } from '@/platform/network';

/** Whether there was no network at some time. */
function useLostNetwork(): boolean {
  const [wasLost, setWasLost] = useState(false);
  useEffect(
    () =>
      watchNetwork(({ isConnected }) => {
        if (isConnected === false) setWasLost(true);
      }),
    [],
  );
  return wasLost;
}

/** Stands in place of a list that could not be loaded; nobody should take it for an empty one. */
export function LoadFailedView({ text, onRetry }: { text?: string; onRetry?: () => void }) {
  const { t } = useTranslation();
  const wasLost = useLostNetwork();
  useNetworkReturn(() => onRetry?.(), TURN.button);
  return (
    <View className="flex-1 items-center justify-center px-6 py-10">
      <View className="size-18 items-center justify-center rounded-full bg-background-warning">
        <Icon name="tan" size={32} className="text-warning-500" />
      </View>
      <Text className="mt-4 text-center text-sm text-text-900">
        {wasLost ? t('toast.networkError') : (text ?? t('toast.systemBusy'))}
      </Text>
      <Button variant="outline" className="mt-4 min-w-28" onPress={onRetry}>
        <ButtonText>{t('retry')}</ButtonText>
      </Button>
    </View>
  );
}
