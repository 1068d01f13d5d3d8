import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { useIsHere } from '@/components/hooks/useIsHere';
import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { useSheetStack } from '@/components/sheets/sheetStack';
import { Icon } from '@/components/theme/Icon';
import { Skeleton, SkeletonBlock } from '@/components/ui/Skeleton';
import { Spinner } from '@/components/ui/Spinner';
import { appEvents } from '@/core/events';
import { createObservable, useObservable } from '@/core/observable';
import { useAppSelector } from '@/store/hooks';
import { selectDefaultAccount, selectIsAccountAwaited } from '@/store/slice/AccountSlice';
import { trade } from '@/store/trading/useTrade';

import type { AccountSheet } from './accountSheets';
import { AccountSheetsHost } from './AccountSheetsHost';
import { useSwitchTarget } from './switchAccount';

/** The guide asks for the list of accounts, also before a tab that shows it is in front. */
const isListWanted = createObservable(false);
appEvents.on('guide:openAccountSheet', () => isListWanted.set(true));
appEvents.on('guide:closeAccountSheet', () => isListWanted.set(false));

appEvents.on('qelReleaseArchivingSuccess', () => void trade.updateAccount());

/** The sheets of account management over the tab in front. */
function useAccountSheets() {
  const stack = useSheetStack<AccountSheet>();
  const { close, closeAll } = stack;
  const isInFront = useScreenFocus();
  const isHere = useIsHere();

  /** What a late answer opens on a tab that was left would wait there for the member. */
  function open(sheet: AccountSheet): void {
    if (isHere.current) stack.open(sheet);
  }

  const openList = useEffectEvent(() => open({ kind: 'list' }));
  const isWanted = useObservable(isListWanted) && isInFront;
  useEffect(() => {
    if (!isWanted) return;
    isListWanted.set(false);
    openList();
  }, [isWanted]);

  useEffect(() => {
    const closeList = () => close('list');
    appEvents.on('guide:closeAccountSheet', closeList);
    return () => void appEvents.off('guide:closeAccountSheet', closeList);
  }, [close]);

  // What the member leaves is over; only a new account is still to be told of.
  useEffect(() => {
    if (!isInFront) closeAll('created');
  }, [isInFront, closeAll]);

  return { ...stack, open };
}

function AccountName() {
  const { t } = useTranslation('accountManage');
  const account = useAppSelector(selectDefaultAccount);
  const isAwaited = useAppSelector(selectIsAccountAwaited);
  if (Number(account?.loginid) > 0) {
    return (
      <View className="max-w-[100px] shrink">
        <Text numberOfLines={1} className="text-sm leading-[18px] font-semibold text-text-950">
          {account?.account_name}
        </Text>
        <Text
          numberOfLines={1}
          // Large texts shrink to what has room, rather than lose the last digits.
          adjustsFontSizeToFit
          minimumFontScale={0.5}
          className="text-[10px] leading-[14px] text-text-500"
        >
          {`${Number(account?.real) === 1 ? 'Live' : 'Demo'} | ${account?.loginid}`}
        </Text>
      </View>
    );
  }
  if (isAwaited) {
    return (
      <Skeleton>
        <SkeletonBlock className="w-20" />
      </Skeleton>
    );
  }
  return <Text className="shrink text-xs text-text-700">{t('noAccount')}</Text>;
}

/** Names the current trading account and opens the list of all. */
export function CurrentAccount({ initData }: { initData?: () => unknown }) {
  const { t } = useTranslation('accountManage');
  const sheets = useAccountSheets();
  const isSwitching = useSwitchTarget() !== null;
  return (
    <>
      <Pressable
        role="button"
        accessibilityHint={t('accountManagement')}
        aria-busy={isSwitching}
        hitSlop={6}
        onPress={() => sheets.open({ kind: 'list' })}
        className="shrink flex-row items-center gap-1 active:opacity-60"
      >
        <AccountName />
        {isSwitching ? (
          <Spinner size={16} />
        ) : (
          <Icon name="triangle" size={16} className="text-text-950" />
        )}
      </Pressable>
      <AccountSheetsHost stack={sheets} initData={initData} />
    </>
  );
}
