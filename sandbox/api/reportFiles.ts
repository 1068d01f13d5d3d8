import type { IbCustomer } from '../../src/core/api/ibCustomersApi';
import type {
  CommissionLog,
  CommissionReportRow,
  IbTradeRecord,
  ProxyReportRow,
} from '../../src/core/api/ibReportsApi';
import type { ShareInviteRecord } from '../../src/core/api/smartCopySharesApi';
import type { Numeric } from '../../src/core/trading/types';
import { utcTime } from '../market/clock';

type Cell = Numeric | null | undefined;
/** What stands above a column, and in it. */
export type Columns<Row> = Record<string, (row: Row) => Cell>;

const SIDES = ['Buy', 'Sell', 'Buy limit', 'Sell limit', 'Buy stop', 'Sell stop'];
const BONDS = ['', 'Sharing', 'Invitation', 'Sharing and invitation'];
const COPY_STATUSES = ['', 'Running', 'Stopping', 'Stopped'];

/** Servers send 0 for what has not happened. */
const timeOf = (seconds: Cell): string => (Number(seconds) ? utcTime(Number(seconds) * 1000) : '');

export const CUSTOMER_COLUMNS: Columns<IbCustomer> = {
  Member: (row) => row.member_id,
  Name: (row) => row.realname,
  Nickname: (row) => row.nickname,
  'E-mail': (row) => row.email,
  Type: (row) => (row.user_type === 'agent' ? 'Broker' : 'Customer'),
  Level: (row) => row.level,
  'Brought by': (row) => row.parent_id,
  'Own customers': (row) => row.sub_member_nums,
};

export const AGENT_COLUMNS: Columns<ProxyReportRow> = {
  Member: (row) => row.member_id,
  Name: (row) => row.realname,
  Nickname: (row) => row.nickname,
  'E-mail': (row) => row.email,
  Country: (row) => row.country,
  Level: (row) => row.level,
  'Customers below': (row) => row.customer_count,
  'Deposits (USD)': (row) => row.deposit_amount,
  'Withdrawals (USD)': (row) => row.withdraw_amount,
  Lots: (row) => row.all_volume,
  'Volume (million USD)': (row) => row.all_usd_amount,
  'Rebates from trading (USD)': (row) => row.trade_commission_amount,
  'Rebates from copies (USD)': (row) => row.follow_commission_amount,
  'Rebates from managed accounts (USD)': (row) => row.pamm_commission_amount,
};

export const COMMISSION_COLUMNS: Columns<CommissionReportRow> = {
  Name: (row) => row.realname,
  'E-mail': (row) => row.email,
  Country: (row) => row.country,
  'Registered (UTC)': (row) => timeOf(row.register_time),
  'Last trade (UTC)': (row) => timeOf(row.trade_last_time),
  Lots: (row) => row.total_volume_nums,
  'Volume (million USD)': (row) => row.total_usd_amount,
  'Rebates from trading (USD)': (row) => row.commission_amount.commission,
  'Rebates from copies (USD)': (row) => row.commission_amount.follow_sale_commission,
  'Rebates from managed accounts (USD)': (row) => row.commission_amount.pamm_sale_commission,
  'Rebates in all (USD)': (row) => row.commission_amount.commission_all,
};

export const REBATE_COLUMNS: Columns<CommissionLog> = {
  'Booked (UTC)': (row) => timeOf(row.commission_time),
  Receiver: (row) => row.member_id,
  'Name of the receiver': (row) => row.nickname,
  Order: (row) => row.ticket,
  Account: (row) => row.source_mt,
  Customer: (row) => row.from_id,
  'Name of the customer': (row) => row.comm_nickname,
  Symbol: (row) => row.symbol,
  Side: (row) => SIDES[Number(row.cmd)],
  Lots: (row) => row.volume,
  'Volume (million USD)': (row) => row.usd_amount,
  Formula: (row) => row.formula,
  'Rebate (USD)': (row) => row.amount,
};

export const TRADE_COLUMNS: Columns<IbTradeRecord> = {
  Order: (row) => row.ticket,
  Account: (row) => row.loginid,
  Member: (row) => row.member_id,
  Nickname: (row) => row.nickname,
  Symbol: (row) => row.symbol,
  Side: (row) => SIDES[Number(row.cmd)],
  Lots: (row) => row.volume,
  'Opened or placed (UTC)': (row) => timeOf(row.open_time ?? row.create_time ?? row.order_time),
  'Price at the opening': (row) => row.open_price ?? row.order_price,
  'Closed (UTC)': (row) => timeOf(row.close_time),
  'Price at the closing': (row) => row.close_price,
  Profit: (row) => row.profit_amount,
  Commission: (row) => row.commission_amount,
  Currency: (row) => row.currency,
};

export const SHARING_COLUMNS: Columns<ShareInviteRecord> = {
  'Copied since (UTC)': (row) => timeOf(row.copy_created_at),
  Signal: (row) => row.strategy_name,
  Copy: (row) => row.copy_id,
  Follower: (row) => row.nickname,
  'Brought by': (row) => BONDS[Number(row.is_share_or_invite)],
  Status: (row) => COPY_STATUSES[Number(row.m_status)],
  Equity: (row) => row.show_equity,
  'Earned by sharing': (row) => row.share_amount,
  'Earned by invitation': (row) => row.invite_amount,
  Currency: (row) => row.currency_symbol,
};

/** Spreadsheets take a file without this mark for one in an older encoding. */
const UTF8_MARK = '\ufeff';

const quoted = (cell: Cell): string => {
  const text = String(cell ?? '');
  return /[",\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
};

/** A table as spreadsheets read it. */
export function csvOf<Row>(columns: Columns<Row>, rows: readonly Row[]): Buffer {
  const lines = [
    Object.keys(columns),
    ...rows.map((row) => Object.values(columns).map((cellOf) => cellOf(row))),
  ];
  return Buffer.from(UTF8_MARK + lines.map((line) => `${line.map(quoted).join()}\r\n`).join(''));
}
