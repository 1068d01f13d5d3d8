import { Pressable, Text, View } from 'react-native';

import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { cn } from '@/components/ui/cn';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { Card } from '@/components/widgets/Card';
import type { CopySubscriptionRecord } from '@/core/api/followCopiesApi';
import { orDash } from '@/core/format/orDash';

import type { TwinProduct } from '../../product';
import { useTwinText } from '../../texts';

import { getStatus } from './copyStatus';
import { CopySummary } from './CopySummary';

interface SubscriptionCardProps {
  product: TwinProduct;
  copy: CopySubscriptionRecord;
  onPress: () => void;
  canReplenish: boolean;
  onReplenish: () => void;
  /** The form to modify it is about to open. */
  isOpening: boolean;
  onModify: () => void;
}

export function SubscriptionCard({
  product,
  copy,
  onPress,
  canReplenish,
  onReplenish,
  isOpening,
  onModify,
}: SubscriptionCardProps) {
  const t = useTwinText(product, 'copies');
  return (
    <Card className="p-0">
      <Pressable role="button" onPress={onPress} className="gap-2 p-3 active:opacity-70">
        <View className="flex-row items-center gap-1.5">
          <AvatarImage uri={copy.signal_apply_image} width={16} height={16} />
          <Text numberOfLines={1} className="shrink text-sm font-semibold text-text-950">
            {copy.signal_name}
          </Text>
          <Text className="text-xs text-text-500">{orDash`｜ID: ${copy.signal_id}`}</Text>
          <Text className="ms-auto max-w-[35%] text-end text-xs text-text-500">
            {t('subscription.copyMultiplier')}
          </Text>
        </View>
        <CopySummary product={product} copy={copy} isFixed />
      </Pressable>
      {getStatus(copy.copy_status)?.state === 'inProgress' && (
        <View className="mx-3 flex-row justify-end gap-2 border-t border-border-50 py-2">
          <Button
            variant="outline"
            aria-disabled={!canReplenish}
            disabled={!canReplenish}
            className={cn('h-8 px-3', !canReplenish && 'bg-background-200')}
            onPress={onReplenish}
          >
            <ButtonText className="text-xs">{t('subscription.replenish')}</ButtonText>
          </Button>
          <Button
            disabled={isOpening}
            aria-busy={isOpening}
            className="h-8 px-3"
            onPress={onModify}
          >
            {isOpening && <ButtonSpinner />}
            <ButtonText className="text-xs">{t('subscription.modify')}</ButtonText>
          </Button>
        </View>
      )}
    </Card>
  );
}
