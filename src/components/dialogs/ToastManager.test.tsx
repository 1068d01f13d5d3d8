import { act, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { OverlayHost } from '@/components/ui/Overlay';
import { Toast } from '@/core/toast';

import { ToastManager } from './ToastManager';

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const say = (...toast: Parameters<typeof Toast.error>) => act(() => Toast.error(...toast));
const isShown = (message: string) => screen.queryByText(message) !== null;

beforeEach(() => {
  jest.useFakeTimers();
  Toast.error('before there is anything to draw it');
  render(
    <OverlayHost>
      <ToastManager />
    </OverlayHost>,
  );
});
afterEach(() => jest.useRealTimers());

test('a toast stays for its duration, fades out and then calls back', () => {
  expect(isShown('before there is anything to draw it')).toBe(false);

  const onClose = jest.fn();
  say('Saved', 1000, onClose);
  pass(1200);
  expect(isShown('Saved')).toBe(true);
  expect(onClose).not.toHaveBeenCalled();
  pass(200);
  expect(isShown('Saved')).toBe(false);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test.each([
  ['while it is shown', 500],
  ['while it fades out', 2200],
])('a new toast takes the place of the old one %s, for its own whole time', (_, delay) => {
  const onFirstClose = jest.fn();
  say('Same text', undefined, onFirstClose);
  pass(delay);
  say('Same text');
  pass(2200);
  expect(isShown('Same text')).toBe(true);
  pass(200);
  expect(isShown('Same text')).toBe(false);
  expect(onFirstClose).not.toHaveBeenCalled();
});

test.each([
  ['while it is shown', 500],
  ['just before it comes', 0],
])(
  'a toast waits for the return of whoever puts the phone away %s, for its whole time',
  (_, delay) => {
    const turn = (state: AppStateStatus) => {
      AppState.currentState = state;
      act(() =>
        jest.mocked(AppState.addEventListener).mock.calls.forEach(([, hear]) => hear(state)),
      );
    };
    if (delay) say('Nothing was sent');
    pass(delay);
    turn('background');
    if (!delay) say('Nothing was sent');
    pass(60_000);
    turn('active');
    pass(2200);
    expect(isShown('Nothing was sent')).toBe(true);
    pass(200);
    expect(isShown('Nothing was sent')).toBe(false);
  },
);

test('hiding removes the toast at once and calls nothing', () => {
  const onClose = jest.fn();
  say('Saved', 1000, onClose);
  act(() => Toast.hide());
  expect(isShown('Saved')).toBe(false);
  pass(5000);
  expect(onClose).not.toHaveBeenCalled();
});
