/*
 * Draws one customer with two separate press areas: the upper part calls onPress, the row at the
 * bottom calls onLevelPress. An optional action adds a button beside the name, which takes its own
 * presses. The card keeps no state, so a busy action has to come in through the props.
 */
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import type { IbCustomer } from '@/core/api/ibCustomersApi';

import { MemberBadge } from '../pieces/MemberBadge';

/** What the broker can do about a customer. */
export interface CustomerAction {
  text: string;
  /**
   * Disables the button and puts a spinner beside its text; left out, it counts as not busy.
   */
  isBusy?: boolean;
  onPress: () => void;
}

interface CustomerCardProps {
  customer: IbCustomer;
  /**
   * Without it the name has the whole row, whose minimum height stays the same.
   */
  action?: CustomerAction;
  onPress: () => void;
  /** Shows where the customer stands in the network. */
  onLevelPress: () => void;
}

/**
 * Uses || rather than ??, so an empty realname falls back to the nickname just as a missing one
 * does. The card also gives the result to screen readers as the label of its upper press area.
 */
export const nameOf = ({ realname, nickname }: IbCustomer): string => realname || nickname;

export function CustomerCard({ customer, action, onPress, onLevelPress }: CustomerCardProps) {
  const { t } = useTranslation('ibCustomer');
  // The translated label is the React key of its row as well, so no two facts may share one.
  const facts = [
    [t('fields.id'), customer.member_id],
    [t('fields.email'), customer.email],
  ] as const;
  // The upper press area is a sibling behind the texts, not their parent, so the action button is
  // not nested in another button. The views on top therefore have to let touches through:
  // "box-none" ignores touches on the view itself but not on its children, and "none" ignores
  // both. Without them, a press on the name or a fact would never reach the area behind.
  return (
    <View className="mb-3 rounded-lg bg-background-0">
      <View>
        {/* Lies behind the texts, which have the whole width, and leaves the other button its own. */}
        <Pressable
          role="button"
          aria-label={nameOf(customer)}
          onPress={onPress}
          className="absolute inset-0 rounded-t-lg active:bg-background-50"
        />
        <View pointerEvents="box-none" className="gap-2.5 p-4 pb-3">
          <View pointerEvents="box-none" className="min-h-8 flex-row items-center gap-3">
            <View
              pointerEvents="none"
              // Long badges stand above the name on narrow phones.
              className="min-w-0 flex-1 flex-row flex-wrap items-center gap-x-1.5 gap-y-1"
            >
              <MemberBadge type={customer.user_type} />
              <Text className="min-w-0 shrink text-sm font-semibold text-text-900">
                {nameOf(customer)}
              </Text>
            </View>
            {action && (
              <Button
                variant="outline"
                className="h-8 px-3"
                disabled={action.isBusy}
                aria-busy={action.isBusy}
                onPress={action.onPress}
              >
                {action.isBusy && <ButtonSpinner />}
                <ButtonText className="text-xs">{action.text}</ButtonText>
              </Button>
            )}
          </View>
          {facts.map(([label, value]) => (
            <View key={label} pointerEvents="none" className="flex-row gap-2">
              <Text className="text-xs text-text-600">{label}</Text>
              <Text className="min-w-0 shrink text-xs text-text-900">{value}</Text>
            </View>
          ))}
        </View>
      </View>
      <Pressable
        role="button"
        onPress={onLevelPress}
        className="min-h-11 flex-row items-center justify-between gap-3 border-t border-border-50 px-4 active:opacity-70"
      >
        <Text className="shrink text-xs text-text-700">
          {t('belongingLevel.levelBelonging', { level: customer.level })}
        </Text>
        <View className="flex-row items-center gap-1">
          <Icon name="ib_customer" size={14} className="text-text-500" />
          <Text className="text-xs text-text-900">{customer.sub_member_nums}</Text>
          <Icon name="Arrow-Right" size={16} className="text-text-500 rtl:-scale-x-100" />
        </View>
      </Pressable>
    </View>
  );
}
