import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { useLoaded } from '@/components/lists/useLoaded';
import { getBankList, limitRulesApi, type WithdrawAccount } from '@/core/api/fundingApi';
import { isVerified } from '@/core/memberStatus';
import { useChangeEnd } from '@/shared/changes/useRecordChange';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import type { LimitRules } from './limitRules';
import { PAYOUT_GROUPS, type PayoutLists } from './payoutGroups';

/** The member's payout accounts and their limits, loaded anew each time the screen comes to the front. */
export function usePayoutAccounts() {
  // What the server leaves out of a reply stays as it was.
  const known = useRef<{ lists: PayoutLists; rules: LimitRules }>({ lists: {}, rules: {} });
  const lists = useLoaded([], async () => {
    const { data } = await getBankList();
    const told = Object.entries(data).filter(([, list]) => list);
    known.current.lists = { ...known.current.lists, ...Object.fromEntries(told) };
    return { data: known.current.lists };
  });
  const rules = useLoaded([], async () => {
    const { data } = await limitRulesApi();
    if (data) known.current.rules = data;
    return { data: known.current.rules };
  });
  const [deleted, setDeleted] = useState<readonly WithdrawAccount['id'][]>([]);
  useChangeEnd('payoutAccount', () => {
    void lists.refresh();
    void rules.refresh();
  });

  const isInFront = useScreenFocus();
  const member = useAppSelector(selectUserInfo);
  const hasOpened = useRef(false);
  const visit = useEffectEvent(() => {
    if (member && !isVerified(member)) globalDialogs.kyc.open(null, 'goBack');
    if (hasOpened.current) {
      lists.reload();
      rules.reload();
    }
    hasOpened.current = true;
  });
  useEffect(() => {
    if (!isInFront) return;
    visit();
    // However the screen was left, its question goes with it.
    return () => globalDialogs.kyc.close();
  }, [isInFront, member?.kyc_status]);

  return {
    isLoading: lists.status === 'loading',
    /** Nothing is known: the lists are not empty. */
    hasFailed: lists.status === 'failed' && !lists.data,
    reload: lists.reload,
    groups: PAYOUT_GROUPS.map((group) => ({
      ...group,
      rule: rules.data?.[group.kind],
      accounts: (lists.data?.[group.list] ?? []).filter(({ id }) => !deleted.includes(id)),
    })),
    /** Takes an account that was deleted off the list. */
    forget: (id: WithdrawAccount['id']): void => setDeleted((ids) => [...ids, id]),
  };
}

export type ShownPayoutGroup = ReturnType<typeof usePayoutAccounts>['groups'][number];
