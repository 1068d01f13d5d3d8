/*
 * Renders the quote with a faked rate and checks the digits shown. A rate may come as text, and
 * digits are cut, not rounded: 7.123456789 shows as 7.12345, and a million of it as 7,123,456.78.
 */
import { render, screen } from '@testing-library/react-native';

import { runSandbox, sandbox, signIn } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { CurrencyExchange } from './CurrencyExchange';

runSandbox('perFile');

test.each([
  ['0.0000393701', '0.00003937', '39.37'],
  [0.001, '0.00100', '1,000.00'],
  [7.123456789, '7.12345', '7,123,456.78'],
])('a rate of %s shows as %s, and a million comes to %s', async (rate, shown, sum) => {
  // Set before rendering, because the component asks for the rate by itself.
  sandbox.faults.set('/api/comm/currency_exchange', { reply: { code: 200, data: { rate } } });
  await signIn('trader');
  render(<CurrencyExchange amount={1_000_000} fromCurrency="VND" toCurrency="USD" />, {
    wrapper: TestRoot,
  });
  await screen.findByText(new RegExp(`1 VND = ${shown} USD`));
  screen.getByText(`${sum} USD`);
});
