const OUTCOMES = [
  ['success', 'Pay'],
  ['error', 'Let the payment fail'],
  ['cancel', 'Cancel'],
] as const;

const button = ([outcome, label]: (typeof OUTCOMES)[number]) =>
  `<button data-outcome="${outcome}">${label}</button>`;

/** How long the page itself tells the member how it ended. */
const READING_TIME = 1500;

/** Stands for the page of a payment provider: it takes the money, then tells member and app how it ended. */
export const paymentPage = (id: string, sum: string): string => `<!doctype html>
<html lang="en">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Payment</title>
<style>
  body { font: 16px system-ui; margin: 0; padding: 48px 24px; text-align: center; color: #222 }
  b { display: block; font-size: 28px; margin: 8px 0 32px }
  button { display: block; width: 100%; max-width: 320px; margin: 12px auto; padding: 14px; border: 1px solid #1449e6; border-radius: 8px; background: #fff; color: #1449e6; font: inherit }
  button:first-of-type { background: #1449e6; color: #fff }
</style>
<p>Demo Payments<b>${sum}</b></p>
${OUTCOMES.map(button).join('\n')}
<script>
  document.addEventListener('click', async ({ target }) => {
    const { outcome } = target.dataset;
    if (!outcome) return;
    for (const button of document.querySelectorAll('button')) button.remove();
    if (outcome === 'success') await fetch('/sandbox/payment/done', { method: 'POST', body: JSON.stringify({ id: '${id}' }) });
    if (outcome !== 'cancel') {
      document.querySelector('p').textContent = outcome === 'success' ? 'Payment received' : 'Payment failed';
      await new Promise((resolve) => setTimeout(resolve, ${READING_TIME}));
    }
    const message = { type: 'payment_' + outcome };
    window.postMessage(message, '*');
    window.parent.postMessage(message, '*');
  });
</script>
</html>`;
