import { useTranslation } from 'react-i18next';
import { Image, Pressable, Text, View } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
import type { PayoutKind, WithdrawAccount } from '@/core/api/fundingApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { leftToRight } from '@/core/format/leftToRight';

import { chainOf } from './chains';

export type PayoutAction = 'delete' | 'view' | 'edit';

const GLYPHS = { delete: 'delete', view: 'eye', edit: 'qel-edit' } as const satisfies Record<
  PayoutAction,
  IconName
>;

interface PayoutAccountRowProps {
  kind: PayoutKind;
  account: WithdrawAccount;
  onAction: (action: PayoutAction) => void;
}

/** A wallet, card or wire account, and what can be done with it. */
export function PayoutAccountRow({ kind, account, onAction }: PayoutAccountRowProps) {
  const { t } = useTranslation('depositType');
  const { type, address, bank_name, username, bank_card_no, ifsc, created_at } = account;
  const isCrypto = kind === 'trc20';
  const chain = isCrypto ? chainOf(type) : undefined;
  const label = bank_name || (chain ? t(`cryptoTypes.${chain.value}`) : '');
  const actions: PayoutAction[] = isCrypto ? ['delete', 'edit'] : ['delete', 'view', 'edit'];
  return (
    <View className="gap-1 border-t border-border-100 pt-3">
      <View className="flex-row items-center gap-2">
        {chain && <Image aria-hidden source={chain.picture} className="size-7" />}
        <Text numberOfLines={2} className="shrink text-sm font-medium text-text-900">
          {label}
        </Text>
      </View>
      {!isCrypto && <Text className="text-sm text-text-900">{username}</Text>}
      <Text className="text-sm text-text-700">
        {leftToRight((isCrypto ? address : bank_card_no) ?? '')}
      </Text>
      {!isCrypto && (
        <Text className="text-xs text-text-600" style={{ direction: 'ltr' }}>
          {t('addBankCard.form.swiftCode')}:{ifsc || '--'}
        </Text>
      )}
      <View className="flex-row flex-wrap items-center justify-between">
        <Text className="text-xs text-text-500">{timestampToFullDateTime(created_at)}</Text>
        <View className="-me-3 ms-auto flex-row">
          {actions.map((action) => (
            <Pressable
              key={action}
              role="button"
              aria-label={`${t(`actions.${action}`)} ${label}`}
              onPress={() => onAction(action)}
              className="size-11 items-center justify-center active:opacity-60"
            >
              <Icon name={GLYPHS[action]} size={18} className="text-text-700" />
            </Pressable>
          ))}
        </View>
      </View>
    </View>
  );
}
