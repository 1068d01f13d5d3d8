import { createObservable } from '@/core/observable';
import { TRADE_METHOD, type TradeMethod } from '@/core/trading/constants';
import type {
  CloseCommand,
  OpenCommand,
  OrderResult,
  ReverseCommand,
  ReverseResult,
  TradeResult,
} from '@/core/trading/types';
import { store } from '@/store';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';
import { selectNewewOrderData } from '@/store/slice/OrderSlice';
import { audioService } from '@/store/trading/audioService';
import { webSocketManager } from '@/store/trading/webSocketManager';

/** What became of a command. */
export type CommandOutcome =
  | { state: 'waiting' }
  | { state: 'done'; result: OrderResult | ReverseResult }
  | { state: 'refused'; message: string }
  /** It never left the phone: nothing has happened, and the member may try again. */
  | { state: 'unsent' }
  /** The answer is late or lost: the gateway may well have carried it out. */
  | { state: 'unknown' };

/** What the member wanted with one press: one command, or many when they close all positions. */
export interface Trade {
  method: TradeMethod;
  /** By the commands' numbers. */
  outcomes: Readonly<Record<string, CommandOutcome>>;
}

/** The trade that the result sheet shows; none when it is closed. */
export const shownTrade = createObservable<Trade | null>(null);

const LONGEST_WAIT = 15_000;

const isOpen = ({ state }: CommandOutcome): boolean => state === 'waiting' || state === 'unknown';

const toOutcome = (result: TradeResult): CommandOutcome =>
  'message' in result ? { state: 'refused', message: result.message } : { state: 'done', result };

/** The gateway's answers to a batch are silent: one sound for them all tells how it went. */
function playForAll({ method, outcomes }: Trade): void {
  const all = Object.values(outcomes);
  if (method !== TRADE_METHOD.ALLCLOSE || all.some(isOpen)) return;
  if (all.some(({ state }) => state === 'done')) void audioService.playOrderSuccessSound();
  else void audioService.playOrderFailedSound();
}

/** Answers count once, however late they come; those to other trades concern nobody any more. */
function settle(seq: string, outcome: CommandOutcome): void {
  const trade = shownTrade.get();
  const before = trade?.outcomes[seq];
  if (!trade || !before || !isOpen(before)) return;
  const settled = { ...trade, outcomes: { ...trade.outcomes, [seq]: outcome } };
  shownTrade.set(settled);
  playForAll(settled);
}

let lastResult: TradeResult | null = null;

// The store keeps the last result alone, and views would miss all but the last of a burst.
store.subscribe(() => {
  const state = store.getState();
  const result = selectNewewOrderData(state);
  if (result !== lastResult) {
    lastResult = result;
    if (result) settle(result.seq, toOutcome(result));
  }
  if (shownTrade.get() && !selectIsLoggedIn(state)) shownTrade.set(null);
});

/**
 * Shows the result sheet, then sends the commands of one press, each of them once. Nothing repeats a
 * command whose answer fails to come: the position might be opened or closed twice.
 */
export function sendTrade(
  commands: readonly (OpenCommand | CloseCommand | ReverseCommand)[],
): void {
  const [first] = commands;
  if (!first) return;
  shownTrade.set({
    method: first.method,
    outcomes: Object.fromEntries(commands.map(({ seq }) => [seq, { state: 'waiting' }])),
  });
  for (const command of commands) {
    if (!webSocketManager.sendCommand(command)) settle(command.seq, { state: 'unsent' });
  }
  setTimeout(() => {
    for (const { seq } of commands) settle(seq, { state: 'unknown' });
  }, LONGEST_WAIT);
}
