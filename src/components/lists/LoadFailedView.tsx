import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { Button, ButtonText } from '@/components/ui/Button';

import { NoDataView } from './NoDataView';

/** Stands in place of a list that could not be loaded. */
export function LoadFailedView({ onRetry }: { onRetry?: () => void }) {
  const { t } = useTranslation();
  return (
    <NoDataView
      className="px-6 py-10"
      textNode={
        <>
          <Text className="mt-3 text-center text-sm text-text-600">{t('toast.systemBusy')}</Text>
          <Button variant="outline" className="mt-4 min-w-28" onPress={onRetry}>
            <ButtonText>{t('retry')}</ButtonText>
          </Button>
        </>
      }
    />
  );
}
