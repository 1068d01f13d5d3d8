import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { PickerTrigger } from '@/components/forms/picker/PickerTrigger';
import { RetryButton } from '@/components/forms/RetryButton';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { SegmentedControl } from '@/components/ui/SegmentedControl';
import { Spinner } from '@/components/ui/Spinner';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import { TabBadge } from '@/components/widgets/TabBadge';
import type { FollowAccount } from '@/core/api/accountApi';
import { orDash } from '@/core/format/orDash';
import { isSameTradingAccount } from '@/core/trading/sameAccount';

import { AccountRow } from './AccountRow';
import type { FollowAccounts } from './useFollowAccounts';

function describe(account: NonNullable<FollowAccounts['chosen']>): string {
  const { mt_type, loginid, balance, currency, server_name } = account;
  const name = account.name || account.account_name || server_name;
  const money = balance === undefined ? '' : ` - ${balance}${currency || 'USD'}`;
  return orDash`${mt_type} ${name} | ${loginid}` + money;
}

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
  const missing = sources
    .map((name) => lists[name])
    .filter(({ data, status }) => status === 'failed' && !data);

  return (
    <>
      <PickerTrigger
        label={title}
        text={chosen ? describe(chosen) : placeholder}
        hasChoice={Boolean(chosen)}
        onPress={() => {
          showSource(undefined);
          setOpen(true);
        }}
        className={hasError ? 'border-error-500' : undefined}
      />
      {missing.length > 0 && (
        <View className="gap-2">
          <ErrorMessage error={t('toast.systemBusy')} />
          <RetryButton onPress={() => missing.forEach(({ reload }) => reload())} />
        </View>
      )}
      <CustomActionsheet
        isOpen={isOpen}
        onClose={() => setOpen(false)}
        title={title}
        snapPoints={[60]}
      >
        {sources.length > 1 ? (
          <SegmentedControl
            values={sources.map((name) => t(`account.${name}Account`))}
            counts={sources.map((name) => lists[name].data?.length ?? 0)}
            selectedIndex={sources.indexOf(source)}
            onChange={(index) => showSource(sources[index])}
            className="mt-3"
          />
        ) : (
          <View className="flex-row items-center gap-1 pt-3">
            <Text role="heading" className="shrink text-sm font-semibold text-text-950">
              {t(`account.${source}Account`)}
            </Text>
            {listed.length > 0 && <TabBadge count={listed.length} isActive />}
          </View>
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
