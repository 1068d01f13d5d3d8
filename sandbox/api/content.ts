import type * as api from '../../src/core/api/publicApi';
import { forAnyone, type Family } from '../reply';

const USER_AGREEMENT = `
<h2 style="text-align: center">User Agreement</h2>
<p>This agreement is between you and the company. <strong>Read it before you open an account.</strong></p>
<h3>1. Your account</h3>
<ol>
  <li>You are of age where you live.</li>
  <li>You trade for yourself, with your own money.</li>
  <li>You tell us when your address or your tax residence changes.</li>
</ol>
<h3>2. Risk</h3>
<blockquote>Contracts for difference are complex. You can lose all the money that you pay in.</blockquote>
<table>
  <tr><th>Service</th><th>Fee</th></tr>
  <tr><td>Deposit</td><td>None</td></tr>
  <tr><td>Withdrawal</td><td>1%, at least 5&nbsp;USD</td></tr>
</table>
<p>Questions? Write to <a href="mailto:support@example.com">support@example.com</a>.</p>`;

const PRIVACY_POLICY = `
<h2>Privacy Policy</h2>
<p>We keep what the law asks us to keep, and no more:</p>
<ul>
  <li>your name, address and identity documents,</li>
  <li>your orders and payments,</li>
  <li>the devices that you sign in with.</li>
</ul>
<p><em>You can ask for a copy of your data at any time.</em></p>`;

const SERVICE_AGREEMENT = `
<h2 style="text-align: center">Entrusted Copy Trading Service Agreement</h2>
<p style="color: rgb(51, 51, 51)">You entrust the company with copying the orders of a signal provider whom you choose to your own account. <strong>You alone bear the profit and the loss.</strong></p>
<h3>1. Start and end</h3>
<p style="color: rgb(51, 51, 51)">Copying begins with the provider's next order. You can end it at any time; positions that are open then stay yours.</p>
<h3>2. Profit sharing</h3>
<table border="1" cellpadding="8" style="border-collapse: collapse; white-space: nowrap">
  <tr><th>Settlement</th><th>Share of the profit</th><th>Paid from</th><th>Paid on</th></tr>
  <tr><td>Daily</td><td>Up to 30%</td><td>The copying account</td><td>The next working day</td></tr>
  <tr><td>Weekly</td><td>Up to 50%</td><td>The copying account</td><td>The next Monday</td></tr>
</table>
<h3>3. Risk</h3>
<p style="color: rgb(51, 51, 51)">Past results say nothing of those to come. Read the <a href="https://example.com/risk">risk disclosure</a> first.</p>`;

const COPY_RULES = `
<p>Before you copy a signal with money of your wallet:</p>
<ol>
  <li>The money leaves your wallet at once, and trades in proportion to the signal.</li>
  <li>At the end of each settlement period the publisher gets a share of what you have won.</li>
  <li>You can stop at any time. Open positions are closed then, and the rest returns to your wallet.</li>
</ol>
<p><strong>You can lose all that you put in.</strong></p>`;

/** Documents by their type. */
const DOCUMENTS: Record<string, string | undefined> = {
  user_agreement: USER_AGREEMENT,
  privacy_policy: PRIVACY_POLICY,
  qel_follow_agreement: SERVICE_AGREEMENT,
  qel_follow_copy_rule: COPY_RULES,
  this_follow_agreement: SERVICE_AGREEMENT,
  cross_follow_agreement: SERVICE_AGREEMENT,
};

export const createContentHandlers: Family = () => ({
  '/api/pub/get_agrement_article_info': forAnyone<typeof api.getArticleContent>(({ body }) => ({
    content: DOCUMENTS[body.type] ?? '',
  })),
});
