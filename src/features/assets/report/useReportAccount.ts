import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { isAwaited } from '@/components/lists/useLoaded';
import { getOptMyAccount } from '@/core/api/accountApi';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { TradingAccountRecord } from '@/core/trading/types';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  selectAccountLoginId,
  selectAccountReal,
  selectAccountServerId,
} from '@/store/slice/AccountSlice';
import { addMessageData } from '@/store/slice/OrderSlice';

import { useRenewed } from '../useRenewed';

/**
 * The live accounts that have a report, and the one whose report is shown: at each view of the screen
 * the current account, else the newest, until the member picks another.
 */
export function useReportAccount(views: number) {
  const dispatch = useAppDispatch();
  const current = {
    loginid: useAppSelector(selectAccountLoginId),
    server_id: useAppSelector(selectAccountServerId),
  };
  const isDemo = Number(useAppSelector(selectAccountReal)) === 0;
  const list = useRenewed(views, [], () => getOptMyAccount({ type: 'all', sort_type: 'newest' }));
  const { data, status, reload } = list;
  const accounts = (data ?? []).filter(
    (account) => Number(account.status) === 1 && Number(account.real) === 1,
  );

  const [choice, setChoice] = useState<{ view: number; ext_id: TradingAccountRecord['ext_id'] }>();
  const chosen =
    choice?.view === views ? accounts.find(({ ext_id }) => ext_id === choice.ext_id) : undefined;
  const selected =
    chosen ?? accounts.find((account) => isSameTradingAccount(account, current)) ?? accounts[0];

  const toldInView = useRef(0);
  const tellOfSwitch = useEffectEvent(() => {
    if (toldInView.current === views) return;
    toldInView.current = views;
    if (isDemo) dispatch(addMessageData({ event: 'report', data: {} }));
  });
  const isKnown = accounts.length > 0 && status === 'idle';
  useEffect(() => {
    if (isKnown) tellOfSwitch();
  }, [isKnown, views]);

  const isMissing = data === undefined && status === 'failed';
  return {
    accounts,
    selected,
    /** "failed" when there is no list to choose from. */
    state: isAwaited(list) ? 'loading' : isMissing ? 'failed' : 'ready',
    reload,
    choose: ({ ext_id }: TradingAccountRecord) => setChoice({ view: views, ext_id }),
  } as const;
}
