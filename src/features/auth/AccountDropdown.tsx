import { useRef, useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, ScrollView, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Dropdown } from '@/components/ui/Dropdown';
import type { RememberedLoginAccount } from '@/shared/security/rememberedAccounts';

interface AccountDropdownProps {
  accounts: readonly RememberedLoginAccount[];
  onChoose: (account: RememberedLoginAccount) => void;
  onRemove: (account: RememberedLoginAccount) => void;
  onClear: () => void;
  /** The field that a choice fills. It keeps its end free for the arrow while there are accounts. */
  children: ReactNode;
}

/** Offers the accounts that signed in on this device under the field for one. */
export function AccountDropdown({
  accounts,
  onChoose,
  onRemove,
  onClear,
  children,
}: AccountDropdownProps) {
  const { t } = useTranslation(['login', 'common']);
  const anchor = useRef<View>(null);
  const [isWanted, setWanted] = useState(false);
  const isOpen = isWanted && accounts.length > 0;
  const close = () => setWanted(false);

  return (
    <View ref={anchor} collapsable={false}>
      {children}
      {accounts.length > 0 && (
        <Pressable
          role="button"
          aria-label={t('labels.rememberedAccounts')}
          aria-expanded={isOpen}
          onPress={() => setWanted(true)}
          className="absolute inset-y-0 end-0 w-11 items-center justify-center active:opacity-70"
        >
          <Icon name={isOpen ? 'Arrow-up' : 'Arrow-down'} size={20} className="text-text-500" />
        </Pressable>
      )}
      <Dropdown
        isOpen={isOpen}
        label={t('labels.rememberedAccounts')}
        anchor={anchor}
        onClose={close}
        maxHeight={236}
      >
        <Text className="px-3 pt-3 pb-1 text-xs text-text-500">
          {t('labels.rememberedAccounts')}
        </Text>
        <ScrollView className="shrink">
          {accounts.map((account) => (
            <View key={account.accountKey} className="flex-row items-center">
              <Pressable
                role="button"
                onPress={() => {
                  close();
                  onChoose(account);
                }}
                className="h-11 flex-1 justify-center ps-3 active:bg-background-50"
              >
                <Text numberOfLines={1} className="text-sm text-text-900">
                  {account.displayAccount}
                </Text>
              </Pressable>
              <Pressable
                role="button"
                aria-label={`${t('common:delete')} ${account.displayAccount}`}
                onPress={() => {
                  if (accounts.length === 1) close();
                  onRemove(account);
                }}
                className="size-11 items-center justify-center active:opacity-70"
              >
                <Icon name="x-close" size={16} className="text-text-500" />
              </Pressable>
            </View>
          ))}
        </ScrollView>
        <Pressable
          role="button"
          onPress={() => {
            close();
            onClear();
          }}
          className="h-11 items-center justify-center border-t border-border-100 active:bg-background-50"
        >
          <Text className="text-sm text-text-700">{t('labels.clearRecords')}</Text>
        </Pressable>
      </Dropdown>
    </View>
  );
}
