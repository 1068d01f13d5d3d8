import { useTranslation } from 'react-i18next';

import { Button, ButtonText } from '@/components/ui/Button';

/** Stands in place of a field whose choices could not be loaded. */
export function RetryButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Button variant="outline" className="h-12" onPress={onPress}>
      <ButtonText>{t('retry')}</ButtonText>
    </Button>
  );
}
