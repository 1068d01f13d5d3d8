import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { PickerTrigger } from '@/components/forms/picker/PickerTrigger';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { SegmentedControl } from '@/components/ui/SegmentedControl';
import { Spinner } from '@/components/ui/Spinner';
import type { FollowAccount } from '@/core/api/accountApi';
import { isSameTradingAccount } from '@/core/trading/sameAccount';

import { AccountRow } from './AccountRow';
import type { FollowAccounts } from './useFollowAccounts';

interface SignalAccountSelectorProps {
  accounts: FollowAccounts;
  /** What the account is for. */
  title: string;
  placeholder: string;
  onPick: (account: FollowAccount) => void;
  hasError?: boolean;
}

/** Chooses one of the member's accounts, by where they are held. */
export function SignalAccountSelector({
  accounts: { sources, lists, chosen },
  title,
  placeholder,
  onPick,
  hasError,
}: SignalAccountSelectorProps) {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  const chosenSource =
    sources.find((source) =>
      lists[source].data?.some((account) => isSameTradingAccount(account, chosen)),
    ) ?? sources[0]!;
  const [shownSource, showSource] = useState<typeof chosenSource>();
  const source = shownSource ?? chosenSource;
  const { data: listed = [], status, reload } = lists[source];

  return (
    <>
      <PickerTrigger
        label={title}
        text={
          chosen
            ? `${chosen.mt_type} ${chosen.name ?? chosen.account_name ?? ''} | ${chosen.loginid} - ${chosen.balance}${chosen.currency}`
            : placeholder
        }
        hasChoice={Boolean(chosen)}
        onPress={() => {
          showSource(undefined);
          setOpen(true);
        }}
        className={hasError ? 'border-error-500' : undefined}
      />
      <CustomActionsheet
        isOpen={isOpen}
        onClose={() => setOpen(false)}
        title={title}
        snapPoints={[60]}
      >
        {sources.length > 1 && (
          <SegmentedControl
            values={sources.map((name) => t(`account.${name}Account`))}
            counts={sources.map((name) => lists[name].data?.length ?? 0)}
            selectedIndex={sources.indexOf(source)}
            onChange={(index) => showSource(sources[index])}
            className="mt-3"
          />
        )}
        {status === 'failed' && listed.length === 0 ? (
          <LoadFailedView onRetry={reload} />
        ) : (
          <SheetScrollView contentContainerClassName="gap-3 py-3">
            {listed.map((account) => (
              <AccountRow
                key={account.id}
                account={account}
                isChosen={isSameTradingAccount(account, chosen)}
                onPress={() => {
                  onPick(account);
                  setOpen(false);
                }}
              />
            ))}
            {listed.length === 0 && (
              <View className="items-center py-10">
                {status === 'loading' ? (
                  <Spinner />
                ) : (
                  <Text className="text-sm text-text-500">{t('account.noAccountData')}</Text>
                )}
              </View>
            )}
          </SheetScrollView>
        )}
      </CustomActionsheet>
    </>
  );
}
