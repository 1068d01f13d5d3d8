import { Text, View } from 'react-native';

import { RetryButton } from '@/components/forms/RetryButton';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';
import { Loading } from '@/components/widgets/Loading';

import type { ReceiveCurrency } from './useReceiveCurrency';

interface CurrencyChipsProps {
  currency: ReceiveCurrency;
  disabled: boolean;
}

/** The currencies that the member can be paid in, in the ways there are. */
export function CurrencyChips({ currency, disabled }: CurrencyChipsProps) {
  const { channels, status, reload, chosen, asked, choose } = currency;
  if (status === 'loading') return <Loading />;
  if (status === 'failed') return <RetryButton onPress={reload} />;
  return (
    <View role="radiogroup" className="flex-row flex-wrap gap-2">
      {channels.map((channel) => {
        const isChosen = channel.id === chosen?.id;
        const isAsked = channel.id === asked?.id;
        return (
          <ChoicePressable
            key={channel.id}
            role="radio"
            aria-checked={isChosen}
            aria-busy={isAsked}
            disabled={disabled}
            onPress={() => choose(channel)}
            className={cn(
              'min-h-11 items-center justify-center rounded-lg border px-4 py-2 active:opacity-70',
              isChosen ? 'border-primary-950' : 'border-border-200',
              disabled && 'opacity-50',
            )}
          >
            <Text className={cn('text-sm text-text-900', isAsked && 'opacity-30')}>
              {channel.title}
            </Text>
            {isAsked && (
              <View className="absolute inset-0 items-center justify-center">
                <Spinner size={20} />
              </View>
            )}
          </ChoicePressable>
        );
      })}
    </View>
  );
}
