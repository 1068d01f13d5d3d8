import type { RefObject } from 'react';
import { useTranslation } from 'react-i18next';

import { useIsHere } from '@/components/hooks/useIsHere';
import {
  getOutHtml,
  withdraw,
  type PayoutChannel,
  type WithdrawDraft,
} from '@/core/api/fundingApi';
import type { PassageHeaders } from '@/core/api/securityApi';
import { withCode } from '@/core/format/money';
import { useLatest } from '@/core/hooks/useLatest';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { tellRefusal } from '@/core/http/client';
import { isEnvelope } from '@/core/http/envelope';
import { isRecord } from '@/core/records';
import type { FundingAccountOption } from '@/shared/funding/fundingAccounts';
import type { FundPasswordRef } from '@/shared/funding/FundPasswordField';
import { renewBalances } from '@/shared/funding/renewBalances';
import { useVerifiedRequest } from '@/shared/funding/useVerifiedRequest';

import {
  reportWithdrawUrlReady,
  reportWithdrawWebViewDiagnostic,
  type DiagnosticsContext,
} from './page/diagnostics';
import { createDraft, fillDraft, payoutAddress, sourceOf } from './withdrawDraft';

/** The holder of the payout account is not the member. */
const WRONG_NAME = 10088;

/** The payout page, and what stood in the form when it was asked for. */
interface PayoutPage {
  url: string;
  password: string;
  account: FundingAccountOption;
  channel: PayoutChannel;
  draft: WithdrawDraft;
  context: DiagnosticsContext;
}

interface WithdrawalOptions {
  fundPassword: RefObject<FundPasswordRef | null>;
  isAllowed: boolean;
  onWrongName: () => void;
}

/** A withdrawal from the check of the fund password to its outcome. One at a time. */
export function useWithdrawal({ fundPassword, isAllowed, onWrongName }: WithdrawalOptions) {
  const { t } = useTranslation('withdraw');
  const [isOpening, setOpening, isOpeningNow] = useSyncedState(false);
  const [page, setPage, pageNow] = useSyncedState<PayoutPage | undefined>(undefined);
  const { isBusy, isChanging, start, verification } = useVerifiedRequest('withdraw', 'moneyOut');
  const isAllowedRef = useLatest(isAllowed);
  const isHere = useIsHere();

  async function openPage(account: FundingAccountOption, channel: PayoutChannel): Promise<void> {
    const password = await fundPassword.current?.check();
    if (!password) return;
    const { data } = await getOutHtml({ id: channel.id, ...sourceOf(account) });
    const url = data.complete_url ?? '';
    const context = {
      screen: 'withdraw',
      api: '/api/pay/get_out_html',
      channelId: channel.id,
      channelType: channel.type,
      accountType: account.type,
      hasCompleteUrl: url !== '',
    };
    reportWithdrawUrlReady(url, { ...context, hasUrl: !!data.url });
    if (!data.url || !isHere.current) return;
    const opened = { ...context, event: 'withdraw_modal_open' };
    const facts = { url, stage: 'modal_open', elapsedMs: 0 };
    reportWithdrawWebViewDiagnostic('modal_open', url, facts, opened);
    setPage({ url, password, account, channel, draft: createDraft(channel, account), context });
  }

  function closePage(): void {
    setPage(undefined);
    fundPassword.current?.clear();
  }

  async function pay(
    { password, draft }: PayoutPage,
    headers: PassageHeaders | undefined,
  ): Promise<unknown> {
    if (!isAllowedRef.current) return false;
    try {
      return await withdraw({ password, ...draft, address: payoutAddress(draft) }, headers);
    } catch (failure) {
      const isWrongName = isEnvelope(failure) && failure.code === WRONG_NAME;
      if (!isWrongName || !isHere.current) throw failure;
      onWrongName();
      return false;
    }
  }

  const submit = (page: PayoutPage) =>
    start(page.account.value, {
      about: [
        t('withdraw.title'),
        page.draft.amount && withCode(String(page.draft.amount), page.account.currency),
      ],
      send: (headers) => pay(page, headers),
      doneText: t('withdraw.messages.submitSuccess'),
      onDone: renewBalances,
      onUnanswered: renewBalances,
    });

  return {
    /** From the press until the page opens, and from the verification to the outcome. */
    isBusy: isOpening || isBusy,
    isChanging,
    page,
    closePage,
    verification,
    /** The member begins again, and may choose another bank: nothing of the first may get into its place. */
    restartPage(): void {
      const { current } = pageNow;
      if (current) setPage({ ...current, draft: createDraft(current.channel, current.account) });
    },
    next(account: FundingAccountOption, channel: PayoutChannel): void {
      if (isOpeningNow.current || isBusy || isChanging(account.value) || !isAllowed) return;
      setOpening(true);
      void openPage(account, channel)
        .catch(tellRefusal)
        .finally(() => setOpening(false));
    },
    /** Its last field sends the page off. Whatever comes after that, or after closing, is ignored. */
    hearPage(message: unknown): void {
      const { current } = pageNow;
      if (!current || !isRecord(message) || message.type !== 'iframe_message') return;
      const { field, value } = isRecord(message.data) ? message.data : {};
      if (field === 'submit') {
        closePage();
        submit(current);
      } else {
        setPage({ ...current, draft: fillDraft(current.draft, field, value) });
      }
    },
  };
}
