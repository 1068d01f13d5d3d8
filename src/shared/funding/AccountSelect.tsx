/*
 * Draws the account picker of the money forms from the state its parent passes in, and keeps none
 * itself. A choice goes back through `pick`, and the box shows whatever `chosen` comes in. A
 * failed load puts a retry button in place of the whole picker, while a running one disables it
 * and shows a spinner in the closed box. Box and rows use the same badge for the kind of account.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { RetryButton } from '@/components/forms/RetryButton';
import { Select } from '@/components/forms/Select';
import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import { FUNDING_SCENE } from '@/core/api/fundingApi';
import { asSent, withCode } from '@/core/format/money';
import { ACCOUNT_TAGS } from '@/core/texts';

import { ChoiceBox } from './ChoiceBox';
import { isWallet, type FundingAccountOption } from './fundingAccounts';
import type { FundingAccounts } from './useFundingAccounts';

interface AccountSelectProps {
  /**
   * The parent calls the hook and passes its whole result, so the form reads the same `chosen`
   * that is shown here.
   */
  accounts: FundingAccounts;
  /** Heads the list; by default it names what the scene is about. */
  title?: string;
  /**
   * Shown in the closed box while no account is chosen; a translated text takes its place if it is
   * left out.
   */
  placeholder?: string;
  /** While the money is on its way. */
  disabled?: boolean;
}

function KindBadge({ account }: { account: FundingAccountOption }) {
  const { t } = useTranslation();
  // A wallet gets a translated name, any other account shows its `type` just as it is.
  const kind = isWallet(account) ? t('account.types.wallet') : account.type;
  return <StatusBadge tone="info" text={kind} className="shrink-0 self-center" />;
}

/**
 * With it every form for money chooses where the money comes from or goes to:
 * `const accounts = useFundingAccounts(FUNDING_SCENE.DEPOSIT)`, then `accounts.chosen` counts.
 */
export function AccountSelect({ accounts, title, placeholder, disabled }: AccountSelectProps) {
  // Has to run before the early return below, as hooks must be called in the same order on every
  // render.
  const { t } = useTranslation('withdraw');
  // `chosen` may be undefined. `Select` then gets null as its value, and the box shows the
  // placeholder instead of a label and a sum.
  const { scene, options, chosen, status, pick, reload } = accounts;

  if (status === 'failed') return <RetryButton onPress={reload} />;
  return (
    <Select
      options={options}
      value={chosen?.value ?? null}
      title={
        title ??
        (scene === FUNDING_SCENE.WITHDRAW
          ? t('withdraw.accountSelect.defaultTitle')
          : t('withdraw.accountSelect.depositTitle'))
      }
      disabled={disabled || status === 'loading'}
      onChange={pick}
      renderOption={(account, isChosen, choose) => (
        <AccountRow account={account} isChosen={isChosen} onPress={choose} />
      )}
    >
      <ChoiceBox isLoading={status === 'loading'} disabled={disabled}>
        {chosen && <KindBadge account={chosen} />}
        <Text className="shrink text-sm text-text-500">
          {chosen ? (
            <>
              <Text className="text-text-900">{chosen.label}</Text>
              {` ${withCode(asSent(chosen.available), chosen.currency)}`}
            </>
          ) : (
            (placeholder ?? t('withdraw.accountSelect.placeholder'))
          )}
        </Text>
      </ChoiceBox>
    </Select>
  );
}

/**
 * What `renderOption` passes on for one row of the open list.
 */
interface AccountRowProps {
  account: FundingAccountOption;
  isChosen: boolean;
  /**
   * The `choose` that `Select` gives for this option; the row itself does not call `pick`.
   */
  onPress: () => void;
}

function AccountRow({ account, isChosen, onPress }: AccountRowProps) {
  // A disabled account stays in the list but is faded and can't be pressed. It gets no tick even
  // if it is the chosen one, though it keeps the chosen background.
  const { label, subLabel, tag, disabled } = account;
  return (
    <ChoicePressable
      role="radio"
      aria-checked={isChosen}
      disabled={disabled}
      onPress={onPress}
      className={cn(
        'flex-row items-center gap-3 px-3 py-2.5',
        isChosen ? 'bg-primary-50' : 'active:bg-background-100',
        disabled && 'opacity-50',
      )}
    >
      <View className="flex-1 gap-1">
        <View className="flex-row flex-wrap items-center gap-1.5">
          <KindBadge account={account} />
          <StatusBadge tone="neutral" text={tag && ACCOUNT_TAGS()[tag]} />
          <Text className="text-sm font-medium text-text-900">{label}</Text>
        </View>
        <Text className="text-xs text-text-500">{subLabel}</Text>
      </View>
      {isChosen && !disabled && <Icon name="yes1" size={16} className="text-primary-950" />}
    </ChoicePressable>
  );
}
