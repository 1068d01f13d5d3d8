import { i18n } from '@/core/i18n';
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
import { addMessageData, selectNewewOrderData } from '@/store/slice/OrderSlice';
import { audioService } from '@/store/trading/audioService';
import { LONGEST_WAIT } from '@/store/trading/commands';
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
  /** The result sheet shows it; the member may close the sheet before the answer comes. */
  isShown: boolean;
}

export const latestTrade = createObservable<Trade | null>(null);

export function closeResultSheet(): void {
  const trade = latestTrade.get();
  if (trade) latestTrade.set({ ...trade, isShown: false });
}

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

/** Who has closed the sheet already would take a refused order for a placed one. */
function tellLateRefusal({ method, isShown }: Trade, outcome: CommandOutcome): void {
  if (isShown || method === TRADE_METHOD.ALLCLOSE || outcome.state !== 'refused') return;
  const message = outcome.message || i18n.t('order:tradeMessage.tradeFailed');
  store.dispatch(addMessageData({ event: 'failed', data: { message } }));
}

/** Answers count once, however late they come; those to other trades concern nobody any more. */
function settle(seq: string, outcome: CommandOutcome): void {
  const trade = latestTrade.get();
  const before = trade?.outcomes[seq];
  if (!trade || !before || !isOpen(before)) return;
  const settled = { ...trade, outcomes: { ...trade.outcomes, [seq]: outcome } };
  latestTrade.set(settled);
  playForAll(settled);
  tellLateRefusal(settled, outcome);
}

let lastResult: TradeResult | null = null;
let wasLoggedIn = false;

// The store keeps the last result alone, and views would miss all but the last of a burst.
store.subscribe(() => {
  const state = store.getState();
  const result = selectNewewOrderData(state);
  if (result !== lastResult) {
    lastResult = result;
    if (result) settle(result.seq, toOutcome(result));
  }
  const isLoggedIn = selectIsLoggedIn(state);
  if (wasLoggedIn && !isLoggedIn) latestTrade.set(null);
  wasLoggedIn = isLoggedIn;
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
  latestTrade.set({
    method: first.method,
    isShown: true,
    outcomes: Object.fromEntries(commands.map(({ seq }) => [seq, { state: 'waiting' }])),
  });
  for (const command of commands) {
    if (!webSocketManager.sendCommand(command)) settle(command.seq, { state: 'unsent' });
  }
  setTimeout(() => {
    for (const { seq } of commands) settle(seq, { state: 'unknown' });
  }, LONGEST_WAIT);
}
