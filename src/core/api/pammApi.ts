import { ask } from '../http/ask';
import { post } from '../http/client';

import type { SignalShareData } from './followSignalsApi';
import type { Id, TimeWindow } from './shapes';

// For own-platform signals too

/** What the poster of a product says, of the period asked for. */
export const getPammInviteUrl = (params: TimeWindow & { uuid: Id }) =>
  ask<SignalShareData>({ web_urls: [] }, '/api/pamm/invite_url', params);

/** The same, asked of the server's part for own-platform signals. */
export const getQelInviteUrl = (params: TimeWindow & { uuid: Id }) =>
  ask<SignalShareData>({ web_urls: [] }, '/api/follow1/invite_url', params);

/** Withdraws a publication that is under review or rejected. The caller tells of what goes wrong. */
export const cancelPammSignal = (params: { signal_id: Id }) =>
  post('/api/pamm/cancel_signal', params, { showToast: false });

/** The currencies of accounts to publish on: "9" for own-platform signals, "10" for PAMM. */
export const getSupportCurrencyList = (params: {
  server_id: number;
  account_type: string;
  type: '9' | '10';
}) => ask<string[]>([], '/api/pamm/support_currency_list', params);
