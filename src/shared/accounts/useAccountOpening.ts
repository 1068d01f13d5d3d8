import { useTranslation } from 'react-i18next';

import { useLoaded } from '@/components/lists/useLoaded';
import { applyAccount, getOptMyAccount, type OpenedAccount } from '@/core/api/accountApi';
import { isEnvelope } from '@/core/http/envelope';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { TradingAccountRecord } from '@/core/trading/types';
import { useChangeEnd, useRecordChange } from '@/shared/changes/useRecordChange';
import { store } from '@/store';
import { selectAccountLoginId } from '@/store/slice/AccountSlice';
import { trade } from '@/store/trading/useTrade';

import { reloadAccounts } from './useAccountLists';

const KIND = 'accountOpening';
/** One account is opened at a time, whichever form has asked for it. */
const NEW = 'new';

/** Whatever the member chooses. */
const NOT_NOW = 10524;
const REASONS: Record<number, Refusal['reason']> = { 10514: 'profile', 10215: 'limit' };

/** What keeps the member from another account, and can be mended. */
export interface Refusal {
  reason: 'profile' | 'limit';
  message: string;
}

const loadAccounts = () =>
  getOptMyAccount({ type: 'all', sort_type: 'newest' }, { isBackground: true });

/** The one account that has come since. */
async function findNew(
  earlier: readonly TradingAccountRecord[] | undefined,
): Promise<TradingAccountRecord | undefined> {
  if (!earlier) return undefined;
  const { data } = await loadAccounts();
  const added = (data ?? []).filter(
    (one) => !earlier.some((other) => isSameTradingAccount(one, other)),
  );
  return added.length === 1 ? added[0] : undefined;
}

async function showOpened(): Promise<void> {
  reloadAccounts('platform');
  // A member's first account becomes the current one.
  if (Number(selectAccountLoginId(store.getState())) === 0) await trade.updateAccount();
}

/** Opens trading accounts. `explain` gives whether it has told the member of a refusal. */
export function useAccountOpening(explain: (refusal: Refusal) => boolean) {
  const { t } = useTranslation(['externalCreateAccount', 'accountManage']);
  const { isChanging, outcomeOf, change } = useRecordChange(KIND);
  const earlier = useLoaded([], loadAccounts);
  useChangeEnd(KIND, earlier.refresh);

  return {
    isOpening: isChanging(NEW),
    /** Gives whether the account that another form has asked for is opened; nothing when none has. */
    outcomeOfOther: () => outcomeOf(NEW),
    /** Gives the account, `false` when there is none, and nothing when there can be none for now. */
    async open(
      application: Parameters<typeof applyAccount>[0],
    ): Promise<OpenedAccount | false | undefined> {
      let answer: OpenedAccount | undefined;
      let found: TradingAccountRecord | undefined;
      let isBarred = false;
      const find = async () => {
        found = await findNew(earlier.data);
        return found !== undefined;
      };
      const isOpened = await change(NEW, {
        about: [t('accountManage:createPlatformAccount'), application.nickname],
        async send() {
          try {
            return await applyAccount(application);
          } catch (failure) {
            if (!isEnvelope(failure)) throw failure;
            const { code, message } = failure;
            const reason = REASONS[code];
            if (reason && explain({ reason, message })) return false;
            isBarred = code === NOT_NOW;
            throw failure;
          }
        },
        isMade: find,
        doneText: (reply) => reply?.message || t('createSuccess'),
        place: t('accountManage:accountManagement'),
        onDone(reply) {
          answer = reply?.data;
          return showOpened();
        },
        onUnanswered: () => reloadAccounts('platform'),
      });
      if (!isOpened) return isBarred ? undefined : false;
      if (answer?.accountNumber) return answer;
      if (!found) await find().catch(() => false);
      const { nickname, applytype, account_currency, leverage, server_id } = application;
      return {
        accountNumber: found?.loginid,
        accountNickname: nickname,
        open_account_type: applytype,
        currency: account_currency,
        leverage,
        server_id,
      };
    },
  };
}
