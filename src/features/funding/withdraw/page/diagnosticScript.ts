/** How long the page may take to give its frame an address. */
const FRAME_LIMIT = 10_000;

/** Runs in the page. Digits never leave it: they may be the member's. */
const SCRIPT = `(() => {
  const app = window.ReactNativeWebView;
  if (!app || window.payoutWatch) return;
  window.payoutWatch = true;

  const send = (diagnosticType, facts) =>
    app.postMessage(
      JSON.stringify({ type: 'withdraw_webview_diagnostic', data: { diagnosticType, ...facts } }),
    );
  const describe = (value) =>
    String((value && value.message) || value).replace(/\\d/g, '*').slice(0, 300);

  addEventListener(
    'error',
    ({ target, message }) => {
      if (!target || !target.tagName) return send('window_error', { message: describe(message) });
      const targetTagName = target.tagName.toLowerCase();
      const targetSrc = target.src || target.href || '';
      if (targetTagName === 'iframe') send('iframe_error', { iframeFound: true, iframeSrc: targetSrc });
      else send('resource_error', { targetSrc, targetTagName });
    },
    true,
  );
  addEventListener('unhandledrejection', ({ reason }) =>
    send('unhandled_rejection', { message: describe(reason) }),
  );
  addEventListener('securitypolicyviolation', ({ blockedURI, violatedDirective }) =>
    send('security_policy_violation', { blockedURI, violatedDirective }),
  );
  const { error } = console;
  console.error = (...args) => {
    error.apply(console, args);
    send('console_error', { message: args.map(describe).join(' ') });
  };

  send('container_script_ready', {});
  const start = Date.now();
  let isFound = false;
  const look = () => {
    const frame = document.querySelector('iframe');
    const iframeSrc = frame ? frame.src : '';
    if (iframeSrc) return send('iframe_ready', { iframeFound: true, iframeSrc });
    if (frame && !isFound) send('iframe_found', { iframeFound: true });
    isFound = isFound || Boolean(frame);
    if (Date.now() - start < ${FRAME_LIMIT}) setTimeout(look, 250);
    else if (frame) send('iframe_src_missing_timeout', { iframeFound: true });
  };
  look();
})()`;

/** Watches the payout page from within and tells the app how its loading goes. */
export const getWithdrawDiagnosticScript = (): string => SCRIPT;
