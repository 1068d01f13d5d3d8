import type { TradeMethod } from '@/core/trading/constants';
import type { DeletePendingCommand, OrderResult, ReverseResult } from '@/core/trading/types';

import type { OrderAccount } from './liveOrder';

/** What became of a command. */
export type CommandOutcome =
  | { state: 'waiting' }
  | { state: 'done'; result: OrderResult | ReverseResult }
  | { state: 'refused'; message: string }
  /** It never left the phone: nothing has happened, and the member may try again. */
  | { state: 'unsent' }
  /** The answer is late or lost: the gateway may well have carried it out. */
  | { state: 'unknown' };

/** So many lots that leave a position, which had this volume before. */
export interface Closing {
  account: OrderAccount;
  ticket: number;
  volume: number;
  lots: number;
}

/** What the member wanted with one press: one command, or many when they close all positions. */
export interface Trade {
  method: TradeMethod;
  /** By the commands' numbers. */
  outcomes: Readonly<Record<string, CommandOutcome>>;
  /** When it closes one position, or a part of it. */
  closing?: Closing;
  /** When it deletes a pending order. */
  deletion?: DeletePendingCommand;
  /** The result sheet shows it; the member may close the sheet before the answer comes. */
  isShown: boolean;
}
