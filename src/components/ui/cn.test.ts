import { cn } from './cn';

test.each([
  [
    'a colour token keeps the size',
    'text-sm text-text-900',
    'text-error-500',
    'text-sm text-error-500',
  ],
  ['a size keeps the colour token', 'text-sm text-text-900', 'text-lg', 'text-text-900 text-lg'],
  [
    'a border colour keeps the width',
    'border border-border-100',
    'border-primary-950',
    'border border-primary-950',
  ],
  [
    'a state keeps the plain class',
    'border-border-100',
    'data-[focus=true]:border-info-500',
    'border-border-100 data-[focus=true]:border-info-500',
  ],
])('%s', (_, defaults, own, expected) => {
  expect(cn(defaults, own)).toBe(expected);
});
