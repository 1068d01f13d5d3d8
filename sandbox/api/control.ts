import type { Family } from '../reply';
import type { SentCode } from '../security/codes';

const row = ({ time, to, purpose, code }: SentCode) =>
  `<tr><td>${new Date(time).toLocaleTimeString()}<td>${to.replaceAll('<', '&lt;')}<td>${purpose}<td><b>${code}</b>`;

const codesPage = (codes: readonly SentCode[]) => `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<meta http-equiv="refresh" content="2">
<title>Codes</title>
<style>body{font:16px system-ui;margin:24px}td{padding:8px 16px 8px 0}</style>
<h1>Verification codes</h1>
${codes.length ? `<table>${codes.map(row).join('')}</table>` : '<p>No code has been sent yet.</p>'}`;

/** For whoever tries the app by hand: `curl -d '{}' …/sandbox/expire_tokens` and the like. */
export const createControlHandlers: Family = ({ broker, faults }) => ({
  '/sandbox/fault': ({ body: { path, ...fault } }) => faults.set(String(path), fault),
  '/sandbox/clear_faults': () => faults.clear(),
  /** The mails and text messages with codes, for whoever tries the app in a browser. */
  '/sandbox/codes': () => Buffer.from(codesPage(broker.codes.sent)),
  '/sandbox/expire_tokens': ({ body }) => broker.expireTokens(Boolean(body.refresh_too)),
});
