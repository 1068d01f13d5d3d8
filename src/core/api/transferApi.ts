import { post } from '../http/client';
import type { Numeric } from '../trading/types';

/** The one account or wallet that a transfer to another member is credited to. */
export interface TransferReceiver {
  loginid: Numeric;
  /** 0 for a wallet. */
  server_id: Numeric;
  currency: string;
  /** So much of the name that the sender can tell a stranger. */
  nickname?: string;
}

export const findTransferReceiver = (params: { toaccount: string; toemail: string }) =>
  post<TransferReceiver>('/api/cash/find_transfer_receiver', params);

/** A wallet has the server 0. `toemail` belongs to transfers to another member. */
export const transfer = (params: {
  from_loginid: Numeric;
  from_server_id: Numeric;
  to_loginid: Numeric;
  to_server_id: Numeric;
  toemail?: string;
  /** In the currency of the account that it leaves. */
  amount: string;
  fund_password: string;
}) => post('/api/cash/transfer', params, { showToast: false });
