import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'react-native';

import { getPopupAdsClickApi, getPopupAdsListApi, type PopupAd } from '@/core/api/contentApi';
import { containerRef, navigateAction } from '@/core/navigation/navigationRef';
import { openOutside } from '@/platform/links';
import { storage } from '@/platform/storage';
import { store } from '@/store';
import { clearToken, setLoginInfo } from '@/store/slice/AuthSlice';
import { openScreens } from '@/testing/openScreens';
import { pressBack } from '@/testing/press';

import { HomeDialogs } from './HomeDialogs';

jest.mock('@/platform/links');
jest.mock('@/core/api/contentApi');

jest.spyOn(Image, 'getSize').mockImplementation(() => {});

const Home = () => <HomeDialogs verificationTop={0} depositPlace={{ top: 0 }} />;

const envelope = <Data,>(data: Data) => ({ code: 200, message: '', data });
const offer = (...ads: Partial<PopupAd>[]) =>
  jest
    .mocked(getPopupAdsListApi)
    .mockResolvedValue(
      envelope(ads.map((ad, index) => ({ id: index + 1, type: 1, pic: 'pic', ...ad }))),
    );

/** Longer than any pause between two dialogs, each of which starts once the last one is drawn. */
async function passTime() {
  for (let pause = 0; pause < 4; pause++) await act(() => jest.advanceTimersByTimeAsync(500));
}
const signIn = () => act(async () => void store.dispatch(setLoginInfo({ token: 'token' })));
const signOut = () => act(async () => void store.dispatch(clearToken()));
const go = (route: string) => act(async () => containerRef.dispatch(navigateAction(route)));
const press = (name: string) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const shownAds = () =>
  jest.mocked(getPopupAdsClickApi).mock.calls.map(([{ popupads_id }]) => popupads_id);

async function open() {
  openScreens({ home: Home, order: null });
  await passTime();
}

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(getPopupAdsClickApi).mockResolvedValue(envelope(null));
  jest.mocked(openOutside).mockResolvedValue();
  offer();
  await storage.removeItems(['isFistLogin', 'guideCompleted']);
  await signIn();
});
afterEach(async () => {
  await signOut();
  jest.useRealTimers();
});

test('ads follow each other, however a sheet is closed, and each is reported', async () => {
  offer(
    { type: '2', name: 'Webinar', open_url: 'https://a.example' },
    { name: 'News', content: '&amp;lt;b&amp;gt;Gold&amp;lt;/b&amp;gt; &amp;amp; oil' },
    { name: 'Offer', open_url: 'https://b.example' },
  );
  await open();
  const picture = screen.getByRole('link', { name: 'Webinar' });
  fireEvent.press(picture);
  fireEvent.press(picture);
  expect(jest.mocked(openOutside).mock.calls).toEqual([
    ['https://a.example'],
    ['https://a.example'],
  ]);
  expect(shownAds()).toEqual([1, 1, 1]);

  await press('Close');
  await passTime();
  expect(screen.getByText('Gold')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'View Details' })).toBeNull();
  await pressBack();
  await passTime();
  expect(screen.getByRole('button', { name: 'View Details' })).toBeOnTheScreen();
  expect(shownAds()).toEqual([1, 1, 1, 2, 3]);
});

test('an ad that cannot be drawn leaves the tab and the ads behind it', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  offer(
    { name: { en: 'Broken' } as never },
    { name: 'Bonus', content: 100 as never },
    { type: 2, name: 'Webinar' },
  );
  await open();
  expect(screen.getByText('100')).toBeOnTheScreen();
  await pressBack();
  await passTime();
  expect(screen.getByRole('link', { name: 'Webinar' })).toBeOnTheScreen();
  jest.mocked(console.error).mockRestore();
});

test('the back key on a picture ends the ads', async () => {
  offer({ type: 2, name: 'First' }, { type: 2, name: 'Second' });
  await open();
  await pressBack();
  await passTime();
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(shownAds()).toEqual([1]);
});

test('an ad waits for the tab to be in front, and for the guide to end', async () => {
  offer({ type: 2, name: 'First' });
  await storage.setItem('isFistLogin', 'true');
  await open();
  expect(screen.getByText('1. Complete KYC verification')).toBeOnTheScreen();
  expect(shownAds()).toEqual([]);

  await press('Close');
  await go('order');
  await passTime();
  expect(shownAds()).toEqual([]);
  await act(async () => containerRef.goBack());
  await passTime();
  expect(shownAds()).toEqual([1]);
});

test('the guide waits for a member, and comes once', async () => {
  await storage.setItem('isFistLogin', 'true');
  await signOut();
  await open();
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(await storage.getItem('isFistLogin')).toBe('true');

  await signIn();
  await passTime();
  expect(screen.getByText('1. Complete KYC verification')).toBeOnTheScreen();
  expect(await storage.getItem('guideCompleted')).toBe('true');
  await press('Close');
  await go('order');
  await act(async () => containerRef.goBack());
  await passTime();
  expect(screen.queryByRole('dialog')).toBeNull();
});
