import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { OptionSheet } from '@/components/forms/picker/OptionSheet';
import { useLoaded } from '@/components/lists/useLoaded';
import type { CustomActionsheetRef } from '@/components/sheets/CustomActionsheet';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { loadAccounts } from '../loadAccounts';

import { choiceKey, choiceLabel, type AccountChoice } from './accountChoice';
import { FilterButton } from './FilterButton';

interface FundAccountFilterSheetProps {
  value: AccountChoice;
  /** Also told when the chosen account is no longer the member's. */
  onAccountChange: (choice: AccountChoice) => void;
  className?: string;
}

/** Picks one of the member's accounts, the wallet or all of them. */
export function FundAccountFilterSheet({
  value,
  onAccountChange,
  className,
}: FundAccountFilterSheetProps) {
  const { t } = useTranslation('assetsPandect', { keyPrefix: 'ListDownSelect' });
  const sheet = useRef<CustomActionsheetRef>(null);
  const [isWanted, setWanted] = useState(false);
  const accounts = useLoaded(isWanted ? [] : null, () => loadAccounts('all'));
  const walletId = useAppSelector(selectUserInfo)?.id;
  const records = accounts.data ?? [];

  const isGone =
    value?.kind === 'account' &&
    records.length > 0 &&
    !records.some(({ ext_id }) => String(ext_id) === String(value.ext_id));
  const chooseAll = useEffectEvent(() => onAccountChange(null));
  useEffect(() => {
    if (isGone) chooseAll();
  }, [isGone]);

  function open(): void {
    if (isWanted) void accounts.refresh();
    else setWanted(true);
    sheet.current?.open();
  }

  const choices: AccountChoice[] = [
    null,
    ...records.map(
      ({ ext_id, loginid, server_id, mt_type }) =>
        ({ kind: 'account', ext_id, loginid, server_id, mt_type }) as const,
    ),
    ...(walletId ? [{ kind: 'wallet', id: walletId } as const] : []),
  ];
  return (
    <>
      <FilterButton
        name={t('selectAccount')}
        text={choiceLabel(value, t('allAccounts'))}
        onPress={open}
        className={className}
      />
      <OptionSheet
        ref={sheet}
        title={t('selectAccount')}
        source={accounts}
        role="radio"
        options={(accounts.data === undefined ? [] : choices).map((choice) => ({
          key: choiceKey(choice),
          label: choiceLabel(choice, t('allAccounts')),
          isChosen: choiceKey(choice) === choiceKey(value),
          choose() {
            sheet.current?.close();
            onAccountChange(choice);
          },
        }))}
      />
    </>
  );
}
