import type { RefObject } from 'react';
import { useTranslation } from 'react-i18next';

import { useIsHere } from '@/components/hooks/useIsHere';
import {
  getOutHtml,
  withdraw,
  type PayoutChannel,
  type WithdrawDraft,
} from '@/core/api/fundingApi';
import { useLatest } from '@/core/hooks/useLatest';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { tellRefusal } from '@/core/http/client';
import { isEnvelope } from '@/core/http/envelope';
import { isRecord } from '@/core/records';
import { isUnanswered, tellFailure } from '@/shared/changes/tellFailure';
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
  draft: WithdrawDraft;
  context: DiagnosticsContext;
}

interface WithdrawalOptions {
  fundPassword: RefObject<FundPasswordRef | null>;
  isAllowed: boolean;
  onWrongName: () => void;
  /** The money may have gone. */
  onUnanswered: () => void;
}

/** A withdrawal from the check of the fund password to its outcome. One at a time. */
export function useWithdrawal({
  fundPassword,
  isAllowed,
  onWrongName,
  onUnanswered,
}: WithdrawalOptions) {
  const { t } = useTranslation('withdraw');
  const [isOpening, setOpening, isOpeningNow] = useSyncedState(false);
  const [page, setPage, pageNow] = useSyncedState<PayoutPage | undefined>(undefined);
  const { isBusy, start, verification } = useVerifiedRequest('withdraw');
  const isAllowedRef = useLatest(isAllowed);
  const isHere = useIsHere();

  async function openPage(account: FundingAccountOption, channel: PayoutChannel): Promise<void> {
    const password = await fundPassword.current?.check();
    if (!password) return;
    const { data } = await getOutHtml({ id: channel.id, ...sourceOf(account) });
    const url = data?.complete_url ?? '';
    const context = {
      screen: 'withdraw',
      api: '/api/pay/get_out_html',
      channelId: channel.id,
      channelType: channel.type,
      accountType: account.type,
      hasCompleteUrl: url !== '',
    };
    reportWithdrawUrlReady(url, { ...context, hasUrl: !!data?.url });
    if (!data?.url || !isHere.current) return;
    const opened = { ...context, event: 'withdraw_modal_open' };
    const facts = { url, stage: 'modal_open', elapsedMs: 0 };
    reportWithdrawWebViewDiagnostic('modal_open', url, facts, opened);
    setPage({ url, password, draft: createDraft(channel, account), context });
  }

  function closePage(): void {
    setPage(undefined);
    fundPassword.current?.clear();
  }

  function submit({ password, draft }: PayoutPage): void {
    start({
      async send(headers) {
        if (!isAllowedRef.current) return undefined;
        await withdraw({ password, ...draft, address: payoutAddress(draft) }, headers);
        renewBalances();
        return t('withdraw.messages.submitSuccess');
      },
      onFailure(failure) {
        const isWrongName = isEnvelope(failure) && failure.code === WRONG_NAME;
        if (isWrongName && isHere.current) return onWrongName();
        if (isUnanswered(failure)) {
          renewBalances();
          onUnanswered();
        }
        tellFailure(failure);
      },
    });
  }

  return {
    /** From the press until the page opens, and from the verification to the outcome. */
    isBusy: isOpening || isBusy,
    page,
    closePage,
    verification,
    next(account: FundingAccountOption, channel: PayoutChannel): void {
      if (isOpeningNow.current || isBusy || !isAllowed) return;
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
