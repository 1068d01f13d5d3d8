import { render, screen } from '@testing-library/react-native';

import { ProfitRate } from './ProfitRate';

const GAIN = 'text-success-500';
const LOSS = 'text-red-500';
const ZERO = 'text-text-900';
const money = { showPercentage: false };

test.each([
  [12.3456, {}, '12.34%', GAIN],
  [12.3456, { showPlusSign: true }, '+12.34%', GAIN],
  [12.3456, { shouldRound: true }, '12.35%', GAIN],
  // Cut as written: multiplied by 100 these lose a cent.
  [8.2, money, '8.20 USD', GAIN],
  ['19.99', money, '19.99 USD', GAIN],
  ['-1,234.50', money, '-1,234.50 USD', LOSS],
  [1.005, { shouldRound: true }, '1.01%', GAIN],
  [-0.5, { ...money, currency: '' }, '-0.50', LOSS],
  [-0.004, {}, '-0.00%', LOSS],
  [1234567.891, { ...money, currency: 'EUR' }, '1,234,567.89 EUR', GAIN],
  [1234.56789, { isFixed: false }, '1,234.56789%', GAIN],
  [12.9, { precision: 0 }, '12%', GAIN],
  [12.9, { precision: 0, shouldRound: true }, '13%', GAIN],
  [0, { ...money, showPlusSign: true }, '0.00 USD', ZERO],
  [0, { ...money, isFixed: false }, '0 USD', ZERO],
  ['abc', {}, '0.00%', ZERO],
  [undefined, { tipError: false }, '0.00%', LOSS],
])('%s with %j shows %s', (value, props, text, color) => {
  render(<ProfitRate value={value} {...props} />);
  expect(screen.getByText(text).props.className).toBe(color);
});
