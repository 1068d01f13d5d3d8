const OUTCOMES = [
  ['done', 'Scan my document'],
  ['refused', 'Show a blurred document'],
  ['waiting', 'Leave it to a clerk'],
] as const;

/** What the page tells the sandbox. */
export type VerificationOutcome = (typeof OUTCOMES)[number][0];

const button = ([outcome, label]: (typeof OUTCOMES)[number]) =>
  `<button data-outcome="${outcome}">${label}</button>`;

/** Stands for the page of a verification service: it tells the sandbox, never the app, how it ended. */
export const verificationPage = (id: string): string => `<!doctype html>
<html lang="en">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Verification</title>
<style>
  body { font: 16px system-ui; margin: 0; padding: 48px 24px; text-align: center; color: #222; background: #fff }
  b { display: block; font-size: 24px; margin: 8px 0 32px }
  button { display: block; width: 100%; max-width: 320px; margin: 12px auto; padding: 14px; border: 1px solid #1449e6; border-radius: 8px; background: #fff; color: #1449e6; font: inherit }
  button:first-of-type { background: #1449e6; color: #fff }
</style>
<main>Demo Verification<b>Hold your document in front of the camera</b>
${OUTCOMES.map(button).join('\n')}
</main>
<script>
  document.addEventListener('click', async ({ target }) => {
    const { outcome } = target.dataset;
    if (!outcome) return;
    await fetch('/sandbox/verification/done', { method: 'POST', body: JSON.stringify({ id: '${id}', outcome }) });
    document.querySelector('main').textContent = 'Thank you. You can close this page.';
  });
</script>
</html>`;
