import { useTranslation } from 'react-i18next';

import { TURN, useNetworkReturn } from '@/components/hooks/useNetworkReturn';
import { Button, ButtonText } from '@/components/ui/Button';

/** Stands in place of what could not be loaded. Once a lost network is back it presses itself. */
export function RetryButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  useNetworkReturn(onPress, TURN.button);
  return (
    <Button variant="outline" className="h-12" onPress={onPress}>
      <ButtonText>{t('retry')}</ButtonText>
    </Button>
  );
}
