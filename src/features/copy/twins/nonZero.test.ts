import { nonZero } from './nonZero';

test.each([0, '0', '0.00', '', '--', undefined])('%j tells nothing', (figure) =>
  expect(nonZero(figure)).toBeUndefined(),
);

test.each([12.5, '-0.01', '1,234.50'])('%j stays as it came', (figure) =>
  expect(nonZero(figure)).toBe(figure),
);
