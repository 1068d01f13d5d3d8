import { appEvents } from '@/core/events';
import { i18n } from '@/core/i18n';
import { forgetWithLogin } from '@/core/memberData';
import { createObservable } from '@/core/observable';
import { TRADE_METHOD } from '@/core/trading/constants';
import type {
  CloseCommand,
  DeletePendingCommand,
  OpenCommand,
  OrderCommand,
  ReverseCommand,
  TradeResult,
} from '@/core/trading/types';
import { store } from '@/store';
import { selectSwitchTarget } from '@/store/slice/AccountSlice';
import { addMessageData, selectNewewOrderData } from '@/store/slice/OrderSlice';
import { audioService } from '@/store/trading/audioService';
import { LONGEST_WAIT } from '@/store/trading/commands';
import { webSocketManager } from '@/store/trading/webSocketManager';

import type { Closing, CommandOutcome, Trade } from './trade';
import { linesOf, phaseOf, titleOf } from './tradeTexts';

export const latestTrade = createObservable<Trade | null>(null);

/** Those without a sheet whose answers are yet to come. */
export const hiddenTrades = createObservable<readonly Trade[]>([]);

export function closeResultSheet(): void {
  const trade = latestTrade.get();
  if (trade) latestTrade.set({ ...trade, isShown: false });
}

const isOpen = ({ state }: CommandOutcome): boolean => state === 'waiting' || state === 'unknown';

export const isUnanswered = ({ outcomes }: Trade): boolean => Object.values(outcomes).some(isOpen);

const toOutcome = (result: TradeResult): CommandOutcome =>
  'message' in result ? { state: 'refused', message: result.message } : { state: 'done', result };

/** The gateway's answers to a batch are silent: one sound for them all tells how it went. */
function playForAll({ method, outcomes }: Trade): void {
  const all = Object.values(outcomes);
  if (method !== TRADE_METHOD.ALLCLOSE || all.some(isOpen)) return;
  if (all.some(({ state }) => state === 'done')) void audioService.playOrderSuccessSound();
  else void audioService.playOrderFailedSound();
}

/** Who has closed the sheet does not know yet what became of the order, and might place it again. */
function tellLate(trade: Trade): void {
  if (trade.isShown || isUnanswered(trade)) return;
  const t = i18n.getFixedT<['order', 'common']>(null, ['order', 'common']);
  const lines = linesOf(trade, t);
  if (phaseOf(trade) === 'failure') {
    const message = lines.join(', ');
    store.dispatch(addMessageData({ event: 'failed', data: { message } }));
  } else {
    const [title = '', ...rest] = [titleOf(trade, t), ...lines].filter(Boolean);
    store.dispatch(addMessageData({ event: 'done', data: { title, lines: rest } }));
  }
}

const findTrade = (seq: string): Trade | null | undefined =>
  [latestTrade.get(), ...hiddenTrades.get()].find((trade) => trade && seq in trade.outcomes);

/** Ends the wait for each command that was sent just now. */
const waits = new Map<string, () => void>();

function endWait(seq: string): void {
  waits.get(seq)?.();
  waits.delete(seq);
}

/** Answers count once, however late they come, and whatever was sent since. */
function settle(seq: string, outcome: CommandOutcome): void {
  endWait(seq);
  const trade = findTrade(seq);
  const before = trade?.outcomes[seq];
  if (!trade || !before || !isOpen(before)) return;
  const settled = { ...trade, outcomes: { ...trade.outcomes, [seq]: outcome } };
  if (trade === latestTrade.get()) latestTrade.set(settled);
  else {
    const others = hiddenTrades.get().filter((one) => one !== trade);
    hiddenTrades.set(isUnanswered(settled) ? [...others, settled] : others);
  }
  playForAll(settled);
  tellLate(settled);
}

let lastResult: TradeResult | null = null;

// The store keeps the last result alone, and views would miss all but the last of a burst.
store.subscribe(() => {
  const result = selectNewewOrderData(store.getState());
  if (result !== lastResult) {
    lastResult = result;
    if (result) settle(result.seq, toOutcome(result));
  }
});

// The gateway's news have told the member already.
appEvents.on('order:deleted', (seq) => {
  endWait(seq);
  hiddenTrades.set(hiddenTrades.get().filter(({ outcomes }) => !(seq in outcomes)));
});

forgetWithLogin(() => {
  latestTrade.set(null);
  hiddenTrades.set([]);
});

/** While the member moves to another account, nobody could say for which one an order is. */
const whyUnsent = (): CommandOutcome =>
  selectSwitchTarget(store.getState()) === null
    ? { state: 'unsent' }
    : { state: 'refused', message: i18n.t('order:accountSwitch.underWay') };

const hide = (trade: Trade): void => hiddenTrades.set([...hiddenTrades.get(), trade]);

/**
 * Sends the commands of a trade, and ends once each is answered or the member reads that none has come.
 * Once an answer is late, the orders are loaded that may have changed.
 */
async function send(commands: readonly OrderCommand[]): Promise<void> {
  const answers = commands.map(({ seq }) => new Promise<void>((end) => waits.set(seq, end)));
  for (const command of commands) {
    if (!webSocketManager.sendCommand(command)) settle(command.seq, whyUnsent());
  }
  setTimeout(() => {
    for (const { seq } of commands) settle(seq, { state: 'unknown' });
    const trades = commands.map(({ seq }) => findTrade(seq));
    if (trades.some((trade) => trade && isUnanswered(trade))) appEvents.emit('order:unanswered');
  }, LONGEST_WAIT);
  await Promise.all(answers);
}

/**
 * Has a pending order deleted. The gateway's news tell that it is gone, a notice why it is not, and the
 * order itself that nobody knows.
 */
export function sendDeletion(deletion: DeletePendingCommand): Promise<void> {
  const { seq, method } = deletion;
  hide({ method, outcomes: { [seq]: { state: 'waiting' } }, deletion, isShown: false });
  return send([deletion]);
}

/**
 * Shows the result sheet, then sends the commands of one press, each of them once. Nothing repeats a
 * command whose answer fails to come: the position might be opened or closed twice.
 */
export async function sendTrade(
  commands: readonly (OpenCommand | CloseCommand | ReverseCommand)[],
  closing?: Closing,
): Promise<void> {
  const [first] = commands;
  if (!first) return;
  const before = latestTrade.get();
  if (before && isUnanswered(before)) hide({ ...before, isShown: false });
  latestTrade.set({
    method: first.method,
    isShown: true,
    closing,
    outcomes: Object.fromEntries(commands.map(({ seq }) => [seq, { state: 'waiting' }])),
  });
  await send(commands);
}
