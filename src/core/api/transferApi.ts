import { ask } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

/*
 * How a transfer is asked for. The server's side of these two requests is still to be agreed on:
 * their paths and fields are named nowhere else.
 */

/** The account of another member that a transfer would reach. */
export interface TransferReceiver {
  loginid: Numeric;
  /** None for a wallet. */
  server_id?: Numeric;
  server_name?: string;
  /** "wallet", "MT4" or "MT5". */
  type: string;
  currency: string;
}

/**
 * `account` is a trading account's login or the number of a wallet, as the member has typed it. Null
 * means that there is none.
 */
export const findTransferReceiver = (params: { account: string; email: string }) =>
  ask<TransferReceiver | null>(() => ({}), '/api/cash/transfer_receiver', params, {
    showToast: false,
  });

export interface TransferRequest {
  from_loginid: Numeric;
  /** None for the wallet. */
  from_server_id?: Numeric;
  to_loginid: Numeric;
  to_server_id?: Numeric;
  /** Of the member who gets the money, unless it stays with its owner. */
  to_email?: string;
  /** In the currency of the account that it leaves. */
  amount: string;
  /** The fund password. */
  password: string;
}

export const transferMoney = (params: TransferRequest) =>
  post('/api/cash/transfer', params, { showToast: false });
