import { useTranslation } from 'react-i18next';

import { useAccountTradePermissionList } from '@/components/hooks/useAccountTradePermissionList';
import { MinimumDepositNoticeCard } from '@/components/widgets/MinimumDepositNoticeCard';
import { asSent, withCode } from '@/core/format/money';
import { getVisibleMinimumDepositRequirementForFunds } from '@/core/trading/minimumDeposit';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { TradingAccountRecord } from '@/core/trading/types';
import { useAppSelector } from '@/store/hooks';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';
import { selectTradeEnabled } from '@/store/slice/AppReviewConfigSlice';

import { AccountCard } from './AccountCard';
import { AccountListFrame } from './AccountListFrame';
import type { AccountSheets } from './accountSheets';
import { cardActions } from './cardActions';
import { CardButtons } from './CardButtons';
import { useSwitchTarget } from './switchAccount';
import type { AccountList } from './useAccountLists';
import { useCardActions } from './useCardActions';

interface PlatformAccountsProps {
  list: AccountList;
  /** Of live accounts the server says whether they may trade. */
  isLive: boolean;
  sheets: AccountSheets;
  initData?: () => unknown;
}

function leverageText({ leverage, max_leverage }: TradingAccountRecord): string {
  const current = Number(leverage) > -1 && `1:${leverage}`;
  const highest = Number(max_leverage) > 0 && `(Max 1:${max_leverage})`;
  return [current, highest].filter(Boolean).join(' ');
}

/** The live or the demo accounts. A press on a card makes its account the current one. */
export function PlatformAccounts({ list, isLive, sheets, initData }: PlatformAccountsProps) {
  const { t } = useTranslation('real');
  const current = useAppSelector(selectDefaultAccount);
  const isTradeEnabled = useAppSelector(selectTradeEnabled);
  const switchTarget = useSwitchTarget();
  const { getDepositRequirementForAccount } = useAccountTradePermissionList(isLive);
  const { select, run, withdrawn } = useCardActions({
    sheets,
    initData,
    isLocked: (account) => getDepositRequirementForAccount(account)?.isLocked ?? false,
  });

  return (
    <AccountListFrame
      list={list}
      renderCard={(account) => {
        const { currency } = account;
        const requirement = getVisibleMinimumDepositRequirementForFunds(
          getDepositRequirementForAccount(account),
        );
        return (
          <AccountCard
            account={account}
            isSelected={
              switchTarget === null
                ? isSameTradingAccount(account, current)
                : account.ext_id === switchTarget
            }
            figures={[
              { label: t('equity'), value: withCode(asSent(account.equity), currency) },
              {
                label: t('available_margin'),
                value: withCode(asSent(account.margin_free), currency),
              },
              { label: t('leverage'), value: leverageText(account) },
            ]}
            onPress={() => select(account)}
          >
            {requirement && <MinimumDepositNoticeCard requirement={requirement} />}
            <CardButtons
              buttons={cardActions(account, isTradeEnabled).map(({ action, glyph }) => ({
                label: t(action),
                glyph,
                isMain: action === 'trade',
                isBusy: action === 'withdraw' && withdrawn === account,
                onPress: () => run(action, account),
              }))}
            />
          </AccountCard>
        );
      }}
    />
  );
}
