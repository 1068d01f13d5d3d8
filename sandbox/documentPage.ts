import { escapeHtml } from '../src/core/escapeHtml';

interface Document {
  title: string;
  /** Who signed it, and the picture of their signature. */
  signer?: string;
  signature?: string;
}

const CLAUSES = [
  ['Parties', 'This agreement is between the company and the client who signs it below.'],
  [
    'Services',
    'The company carries out the orders that the client gives, or has given on their behalf, at the best price that it can obtain.',
  ],
  [
    'Risk',
    'Contracts for difference are complex and come with a high risk of losing money rapidly due to leverage. The client has read the risk disclosure and can afford to lose what they pay in.',
  ],
  ['Fees', 'Fees are those of the price list that holds on the day of the order.'],
  [
    'Data',
    'The company keeps the records that the law demands for seven years after the end of this agreement.',
  ],
  ['End', 'Either party may end this agreement in writing with fourteen days of notice.'],
] as const;

/** Stands for the server's viewer of PDF files, with something like a contract in it. */
export const documentPage = ({ title, signer, signature }: Document): string => `<!doctype html>
<html lang="en">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>
  body { margin: 0; padding: 12px; background: #d4d4d7; color: #222; font: 13px/1.6 Georgia, serif }
  main { max-width: 640px; margin: auto; padding: 28px 22px; background: #fff; box-shadow: 0 1px 4px #0004 }
  h1 { margin: 0 0 24px; font-size: 19px; text-align: center }
  h2 { margin: 18px 0 4px; font-size: 14px }
  p { margin: 0 }
  footer { margin-top: 32px; padding-top: 12px; border-top: 1px solid #999 }
  img { display: block; max-width: 220px; max-height: 110px; margin-bottom: 8px }
</style>
<main>
<h1>${escapeHtml(title)}</h1>
${CLAUSES.map(([heading, text], index) => `<h2>${index + 1}. ${heading}</h2><p>${text}</p>`).join('\n')}
<footer>${signature ? `<img src="${escapeHtml(signature)}" alt="Signature">` : ''}Client: ${escapeHtml(signer ?? '')}</footer>
</main>
</html>`;
