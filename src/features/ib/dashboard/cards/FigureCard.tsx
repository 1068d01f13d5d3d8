import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import type { Loaded } from '@/components/lists/useLoaded';
import { Button, ButtonText } from '@/components/ui/Button';
import { cn } from '@/components/ui/cn';
import { Card } from '@/components/widgets/Card';

interface FigureCardProps {
  title?: string;
  source: Pick<Loaded<unknown>, 'status' | 'reload'>;
  /** What the figures are about. */
  controls?: ReactNode;
  children: ReactNode;
}

/** A card of the dashboard. Its figures are pale until those asked for are there; without them it says so. */
export function FigureCard({ title, source, controls, children }: FigureCardProps) {
  const { t } = useTranslation();
  return (
    <Card size="sm" className="gap-3">
      {title && <Text className="text-sm font-semibold text-text-900">{title}</Text>}
      {controls && <View className="flex-row flex-wrap gap-2">{controls}</View>}
      {source.status === 'failed' && (
        <View className="flex-row flex-wrap items-center justify-between gap-x-3 rounded-lg bg-background-warning px-3 py-1">
          <Text className="shrink text-xs text-text-900">{t('toast.systemBusy')}</Text>
          <Button variant="link" className="h-9 px-0" onPress={source.reload}>
            <ButtonText className="text-xs">{t('retry')}</ButtonText>
          </Button>
        </View>
      )}
      <View className={cn('gap-3', source.status === 'loading' && 'opacity-50')}>{children}</View>
    </Card>
  );
}
