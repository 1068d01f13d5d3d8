import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';

import type { EconomicCalendarEvent } from '@/core/api/contentApi';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { CalendarEventItem } from './CalendarEventItem';
import { Financial } from './Financial';
import Notice from './NoticeScreen';
import { Video } from './pictureLists';

const ANNOUNCEMENTS = '/api/article/index';
const CALENDAR = '/api/article/get_calendar';

runSandbox('perTest');
beforeEach(() => signIn('trader'));

const announcements = (count: number) =>
  Array.from({ length: count }, (_, id) => ({ id, title: `Announcement ${id}` }));

test.each([
  ['that is full and the last one', { list: announcements(10), total: 10 }, 'No more data'],
  ['that is not full', { list: announcements(9), total: 30 }, 'No more data'],
  ['without a count', { list: announcements(10) }, 'No more data'],
  ['without any', { list: [], total: 0 }, 'No Data'],
  ['that holds no list', {}, 'No Data'],
])('after a page %s the list ends', async (_, data, end) => {
  sandbox.faults.set(ANNOUNCEMENTS, { reply: { code: 200, data } });
  openScreens({ notice: Notice });
  await screen.findByText(end);
});

test('a course can be of a type that is a number', async () => {
  const data = { list: [{ id: 1, title: 'Outlook', category_text: 2026 }], total: 1 };
  sandbox.faults.set('/api/course/video_list', { reply: { code: 200, data } });
  openScreens({ courses: Video });
  await screen.findByText('2026');
});

test('the calendar never shows the events of other days than it names', async () => {
  const press = async (name: string | RegExp) =>
    fireEvent.press(await screen.findByRole('button', { name }));
  const chooseDays = async (quickChoice: string) => {
    await press(/Filter/);
    await press(quickChoice);
    await press('Confirm');
  };
  const [yesterday, dayAfterTomorrow] = [-1, 2].map((days) =>
    dayjs().add(days, 'day').format('YYYY-MM-DD'),
  );

  render(<Financial />, { wrapper: TestRoot });
  expect(screen.queryByText('All Time')).toBeNull();
  await screen.findByText('All Time');
  expect(screen.getAllByText(dayAfterTomorrow!)).not.toHaveLength(0);

  sandbox.faults.set(CALENDAR, { drop: true });
  await chooseDays('Yesterday');
  await screen.findByText('Retry');
  screen.getByText(`${yesterday} – ${yesterday}`);
  expect(screen.queryByText(dayAfterTomorrow!)).toBeNull();

  sandbox.faults.clear();
  await press('Retry');
  expect(await screen.findAllByText(yesterday!)).toHaveLength(4);

  const { arrived, release } = sandbox.faults.hold(CALENDAR);
  await chooseDays('Last 7 Days');
  await arrived;
  await chooseDays('All');
  expect(await screen.findAllByText(dayAfterTomorrow!)).not.toHaveLength(0);
  release();
  screen.getByText('All Time');
});

test('the calendar refuses a start after the end', async () => {
  render(<Financial />, { wrapper: TestRoot });
  fireEvent.press(await screen.findByRole('button', { name: /Filter/ }));
  fireEvent.press(await screen.findByRole('button', { name: 'Yesterday' }));
  fireEvent(screen.getByLabelText('Day'), 'accessibilityAction', {
    nativeEvent: { actionName: 'increment' },
  });
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  await waitFor(() => expect(toasts).toContain('Start time cannot be greater than end time'));
  screen.getByText('Date Selection');
});

test.each<[Partial<EconomicCalendarEvent>, string, number]>([
  [{ rank: 3, currency: 'CNH' }, '3 / 5', 1],
  [{ rank: '4', currency: 'USDC' }, '4 / 5', 1],
  [{ rank: 7, currency: 'XOF' }, '5 / 5', 1],
  [{ rank: 'high', currency: 'BTC' }, '0 / 5', 0],
  [{}, '0 / 5', 0],
])('the event %j has its stars and the picture of a known currency', (event, stars, pictures) => {
  render(<CalendarEventItem event={{ id: 1, ...event }} />);
  screen.getByLabelText(stars);
  expect(screen.UNSAFE_queryAllByType('Image' as never)).toHaveLength(pictures);
});
