/*
 * Offers the subscription periods with their prices as a group of radio choices. It keeps no
 * state: a press sends the changed fields up through onChange, and the choice shows once the form
 * comes back as props. A new copy can choose at once, while for a running one the periods stay
 * disabled until the checkbox for additional duration is ticked.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import type { FieldError } from '@/components/forms/useFieldErrors';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import { Checkbox } from '@/components/widgets/Checkbox';
import type { SubscriptionPrices } from '@/core/api/followSignalsApi';

import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import type { CopyForm, Subscription } from './copyForm';
import { SetupSection } from './SetupSection';
import { PRICES } from './terms';

interface SubscriptionSectionProps {
  product: TwinProduct;
  prices: SubscriptionPrices;
  /**
   * Ticking or unticking the checkbox clears the subscription together with setting prolongs, so
   * no period stays chosen behind a disabled list. checkCopyForm then asks for a period as long as
   * prolongs is set.
   */
  form: Pick<CopyForm, 'subscription' | 'prolongs'>;
  /** A copy that runs is paid for already: more is bought on demand. */
  isEdit: boolean;
  onChange: (part: Partial<CopyForm>) => void;
  error?: FieldError;
}

/** For how long the member subscribes. */
export function SubscriptionSection({
  product,
  prices,
  form: { subscription, prolongs },
  isEdit,
  onChange,
  error,
}: SubscriptionSectionProps) {
  const { t } = useTranslation('originDetail', { keyPrefix: 'subscription' });
  const units = useTwinText(product, 'setup');
  const isOpen = !isEdit || prolongs;
  return (
    <SetupSection
      title={t('title')}
      error={error}
      right={
        isEdit && (
          <Checkbox
            checked={prolongs}
            onPress={() => onChange({ prolongs: !prolongs, subscription: undefined })}
          >
            <Text className="shrink text-xs text-text-900">{t('additionalDuration')}</Text>
          </Checkbox>
        )
      }
    >
      <View className="flex-row flex-wrap justify-between gap-y-2">
        {(Object.keys(PRICES) as Subscription[]).map((period) => {
          // PRICES leads from a period to the field with its price, and its key order is the order
          // on screen. An undefined price shows as "-", while 0 counts as a price and can be
          // chosen.
          const price = prices[PRICES[period]];
          // An undefined subscription matches no period, so a running copy opens with none marked.
          const isChosen = period === subscription;
          return (
            <ChoicePressable
              key={period}
              role="radio"
              aria-checked={isChosen}
              // Nobody buys what has no price.
              disabled={!isOpen || price === undefined}
              onPress={() => onChange({ subscription: period })}
              className={cn(
                'min-h-11 w-[49%] justify-center rounded-lg border px-3 py-2',
                isChosen ? 'border-primary-600 bg-primary-50' : 'border-border-200',
                isOpen ? 'active:opacity-70' : 'opacity-50',
              )}
            >
              <Text className="text-sm text-text-900">
                {`${price ?? '-'} ${units(`subscription.${period}`)}`}
              </Text>
            </ChoicePressable>
          );
        })}
      </View>
    </SetupSection>
  );
}
