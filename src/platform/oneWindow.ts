import { rulesOf, scriptFor, type WebPage } from './webPages';

/**
 * A page on a phone has one window. Many pages of shops and banks open a second one at a press and tell
 * it later where to go, or send a form there. The view would show that empty window in their place, and
 * iPhones would lose what the form holds. With this script the page itself goes where the new window
 * should. Frames keep what is sent to them, such as a bank's question about a card.
 *
 * Old web views of Android take it as it is. It may run again, and has to where a page has written
 * itself anew, for that ends its listeners.
 */
export const ONE_WINDOW = String.raw`if (!window.keepFormHere) {
  const { open } = window;
  const { submit } = HTMLFormElement.prototype;

  const isNew = (target) =>
    Boolean(target) &&
    !/^_(self|parent|top)$/i.test(target) &&
    !Array.from(document.querySelectorAll('iframe, frame')).some(({ name }) => name === target);

  const go = (address) => {
    // Last, for the page may lead itself on in the same breath, to one that waits for the new window.
    if (!/^\s*(about:|$)/i.test(address)) Promise.resolve().then(() => location.assign(address));
  };
  const nothing = () => {};
  const place = {
    get href() {
      return 'about:blank';
    },
    set href(address) {
      go(address);
    },
    assign: go,
    replace: go,
    toString: () => 'about:blank',
  };
  window.open = (address = '', target = '', ...rest) => {
    if (target && !isNew(target)) return open.call(window, address, target, ...rest);
    go(address);
    return {
      get location() {
        return place;
      },
      set location(address) {
        go(address);
      },
      // Some write a form into the new window.
      document,
      closed: false,
      close: nothing,
      focus: nothing,
      postMessage: nothing,
    };
  };

  const keepHere = (...senders) => {
    for (const sender of [...senders, ...document.querySelectorAll('base')]) {
      for (const name of ['target', 'formtarget']) {
        if (isNew(sender.getAttribute(name))) sender.setAttribute(name, '_self');
      }
    }
  };
  HTMLFormElement.prototype.submit = function () {
    keepHere(this);
    submit.call(this);
  };
  window.keepFormHere = ({ target, submitter, defaultPrevented }) => {
    if (!defaultPrevented) keepHere(target, submitter || document.activeElement);
  };
}
addEventListener('submit', window.keepFormHere);
`;

/** The script that a caller gives, after what the page needs on a phone. */
export const phoneScriptFor = (page: WebPage, script?: string): string =>
  (rulesOf(page).links === 'inside' ? ONE_WINDOW : '') + scriptFor(page, script);
