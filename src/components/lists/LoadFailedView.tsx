import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { appEvents } from '@/core/events';
import { watchNetwork } from '@/platform/network';

/** Who looks after the network by themselves has begun to load by then. */
const PATIENCE = 300;

/** Calls back when a lost network has returned. Gives whether there was none at some time. */
function useLostNetwork(onReturn: () => void): boolean {
  const [wasLost, setWasLost] = useState(false);
  useEffect(
    () =>
      watchNetwork(({ isConnected }) => {
        if (isConnected === false) setWasLost(true);
      }),
    [],
  );

  const tell = useEffectEvent(onReturn);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const listener = () => {
      timer = setTimeout(() => tell(), PATIENCE);
    };
    appEvents.on('network:reconnected', listener);
    return () => {
      appEvents.off('network:reconnected', listener);
      clearTimeout(timer);
    };
  }, []);
  return wasLost;
}

/** Stands in place of a list that could not be loaded; nobody should take it for an empty one. */
export function LoadFailedView({ text, onRetry }: { text?: string; onRetry?: () => void }) {
  const { t } = useTranslation();
  const wasLost = useLostNetwork(() => onRetry?.());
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
