import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { getConfig } from '@/core/api/publicApi';
import type { VersionInfo } from '@/core/types';
import { store } from '@/store';
import { setConfig } from '@/store/slice/ConfigSlice';
import { watchReturns } from '@/testing/appReturns';
import { TestRoot } from '@/testing/TestRoot';

import { UpdatePrompt } from './UpdatePrompt';

jest.mock('@/core/api/publicApi');
jest.mock('@/platform/appControl');

const TITLE = 'New Version Available';
const ask = jest.mocked(getConfig);
const offer = (version: VersionInfo) => ({ android: version, ios: version });
const newer = { ver: '99.0', url: 'https://store.example/app' };
const forced = { ...newer, must_new: '1' };

beforeAll(() => void jest.useFakeTimers());
beforeEach(() => void ask.mockReset());
afterAll(() => void jest.useRealTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

async function open(version: VersionInfo) {
  const comeBack = watchReturns();
  store.dispatch(setConfig(offer(version)));
  render(<UpdatePrompt />, { wrapper: TestRoot });
  await pass(0);
  await pass(1000);
  expect(screen.getByText(TITLE)).toBeTruthy();
  return async (time = 1000) => {
    await comeBack();
    await pass(0);
    await pass(time);
  };
}

test('an update forced by mistake lets the member go on when they come back', async () => {
  const comeBack = await open(forced);
  ask.mockRejectedValueOnce(new Error('offline'));
  await comeBack();
  expect(screen.getByText(TITLE)).toBeTruthy();
  ask.mockResolvedValue({ code: 200, message: '', data: {} });
  await comeBack();
  expect(screen.queryByText(TITLE)).toBeNull();
  await comeBack();
  expect(ask).toHaveBeenCalledTimes(2);
});

test('an update that can wait is offered once', async () => {
  const comeBack = await open(newer);
  await comeBack();
  expect(ask).not.toHaveBeenCalled();
});

test('a forced update that has become an offer does not open again after "Cancel"', async () => {
  const comeBack = await open(forced);
  ask.mockResolvedValue({ code: 200, message: '', data: offer(newer) });
  await comeBack(0);
  fireEvent.press(screen.getByText('Cancel'));
  await pass(1000);
  expect(screen.queryByText(TITLE)).toBeNull();
});
