import { isRecord, parseRecord } from '@/core/records';

const REQUEST = 'RETURNINGAI_WIDGET_REQUEST_TOKEN';
const TOKEN = 'RETURNINGAI_WIDGET_TOKEN';

/**
 * Runs in a widget's page before its own scripts: tells the app of every message that the page posts
 * to its window, and lets pages scroll that would not on some Android phones.
 */
export const PAGE_SCRIPT = `
addEventListener('message', ({ origin, data }) =>
  ReactNativeWebView.postMessage(JSON.stringify({ origin, data })));
const letScroll = () => {
  const scroll = 'overflow: auto; -webkit-overflow-scrolling: touch;';
  for (const element of [document.documentElement, document.body])
    if (element) element.style.cssText += scroll + 'touch-action: pan-y;';
  for (const frame of document.querySelectorAll('iframe')) frame.style.cssText += scroll;
};
setTimeout(letScroll, 100);
addEventListener('load', letScroll);`;

function originOf(address: string): string | undefined {
  try {
    return new URL(address).origin;
  } catch {
    return undefined;
  }
}

/**
 * Whether a page asks for the member's token and may have it: the message and the page that is loaded
 * by then both have to come from one of the origins.
 */
export function asksForToken(text: string, pageAddress: string, origins: readonly string[]) {
  const { origin, data } = parseRecord(text);
  return (
    isRecord(data) &&
    data.type === REQUEST &&
    [origin, originOf(pageAddress)].every((one) => origins.some((allowed) => allowed === one))
  );
}

export const tokenMessage = (value: string) => ({ type: TOKEN, value });
