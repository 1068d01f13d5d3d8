import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { VideoPlayer } from 'expo-video';

import type { CourseDetail } from '@/core/api/contentApi';
import { containerRef } from '@/core/navigation/navigationRef';
import { storage } from '@/platform/storage';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import { escapeTwice } from '../../../../sandbox/editorial';

import ActivityDetailsScreen from './ActivityDetailsScreen';
import AnnouncementDetailsScreen from './AnnouncementDetailsScreen';
import { linkOf } from './broadcast';
import LiveDetailsScreen from './LiveDetailsScreen';
import VideoDetailsScreen from './VideoDetailsScreen';

runSandbox('perFile');
beforeAll(() => signIn('trader'));

const open = (component: () => React.JSX.Element, id: unknown) =>
  openScreens({ details: component, settings: null }, { id });

const answer = (path: string, data: unknown) =>
  sandbox.faults.set(path, { reply: { code: 200, message: '', data }, times: 1 });

test.each([
  [{ share_url: 'https://a.example/1', recording_play_passcode: 'x' }, 'https://a.example/1?pwd=x'],
  [
    { share_url: 'https://a.example/1?b=2', recording_play_passcode: 'x' },
    'https://a.example/1?b=2&pwd=x',
  ],
  [{ share_url: 'https://a.example/1' }, 'https://a.example/1'],
  [null, undefined],
])('the recording of %j plays at %s', (files, address) => {
  expect(linkOf({ zhibo_status: 3, recording_files: files })?.address).toBe(address);
});

test('a campaign that could not be loaded is asked for again, and its HTML never runs', async () => {
  const path = '/api/campaign/detail';
  sandbox.faults.set(path, { drop: true, times: 1 });
  open(ActivityDetailsScreen, '60');
  await screen.findByText('Failed to fetch activity details');

  const content = escapeTwice('<script>alert(1)</script><b>Tom &amp; Ann</b>');
  answer(path, { detail: { title: 'Bonus week', type: '2', start_time: 0, content } });
  fireEvent.press(screen.getByText('Retry'));
  await screen.findByText('Trading Activity');
  expect(screen.getByText('- to -')).toBeVisible();
  expect(screen.getByText('Tom & Ann')).toBeVisible();
  expect(screen.queryByText(/alert/)).toBeNull();
});

test('an unknown campaign is told from one that failed, and the server gets its id as a number', async () => {
  open(ActivityDetailsScreen, '1');
  await screen.findByText('Activity details not found');
  screen.unmount();
  answer('/api/campaign/detail', { detail: [] });
  open(ActivityDetailsScreen, '60');
  await screen.findByText('Activity details not found');
  screen.unmount();
  open(ActivityDetailsScreen, '60');
  await screen.findByText('Activity Period');
});

test.each([
  ['2', 'Live', 'Join Live'],
  [3, 'Ended', 'Replay Video'],
  [1, 'Not Started', undefined],
])('a broadcast with status %p', async (zhibo_status, badge, button) => {
  answer('/api/course/live_detail', { detail: { zhibo_status, join_url: 'https://a.example' } });
  open(LiveDetailsScreen, 1);
  await screen.findByText(badge);
  for (const name of ['Join Live', 'Replay Video']) {
    expect(screen.queryAllByRole('button', { name })).toHaveLength(name === button ? 1 : 0);
  }
});

const lesson = (id: number) => ({
  id,
  title: `Lesson ${id}`,
  video_url: `https://a.example/${id}`,
});
const COURSE: CourseDetail = {
  id: 7,
  title: 'Charts',
  chapteres: [
    { id: 1, title: 'Start', hours: [lesson(11), lesson(12)], children: [] },
    {
      id: 2,
      title: 'Patterns',
      hours: [],
      children: [{ id: 21, title: 'Reversals', hours: [lesson(31)], children: [] }],
    },
  ],
};
const KEY = 'video_current_play_7';

async function openCourse(course: CourseDetail = COURSE) {
  answer('/api/course/video_detail', course);
  open(VideoDetailsScreen, 7);
  await screen.findByRole('heading', { name: /Charts/ });
}
const player = () =>
  screen.UNSAFE_queryByType('VideoView' as never)?.props.player as
    (VideoPlayer & { uri: string }) | undefined;
const stored = async () => JSON.parse((await storage.getItem(KEY)) ?? 'null');

test('a course begins with its first lesson, and later with the one last started', async () => {
  await openCourse();
  expect(player()).toMatchObject({ uri: 'https://a.example/11', playing: true });
  await expect(stored()).resolves.toMatchObject({ courseId: '7', chapterId: '1', hourId: '11' });

  fireEvent.press(screen.getByRole('tab', { name: 'Course Catalog' }));
  fireEvent.press(screen.getByText('Patterns'));
  fireEvent.press(screen.getByText('Reversals'));
  fireEvent.press(screen.getByText('Lesson 31'));
  expect(player()).toMatchObject({ uri: 'https://a.example/31', playing: true });
  expect(screen.getByRole('radio', { name: 'Lesson 31' })).toBeChecked();
  await waitFor(async () =>
    expect(await stored()).toEqual({
      courseId: '7',
      chapterId: '21',
      hourId: '31',
      chapterIndex: 1,
      hourIndex: 0,
      videoUrl: 'https://a.example/31',
    }),
  );
  screen.unmount();

  let remember = (_lesson: string) => {};
  const memory = new Promise<string>((resolve) => (remember = resolve));
  const { getItem } = storage;
  const reading = jest
    .spyOn(storage, 'getItem')
    .mockImplementation((key) => (key === KEY ? memory : getItem(key)));
  answer('/api/course/video_detail', COURSE);
  open(VideoDetailsScreen, 7);
  await waitFor(() => expect(reading).toHaveBeenCalledWith(KEY));
  expect(player()).toBeUndefined();
  const gone = { courseId: '7', hourId: '99', videoUrl: 'https://a.example/gone' };
  await act(async () => remember(JSON.stringify(gone)));
  await waitFor(() => expect(player()).toMatchObject({ uri: 'https://a.example/gone' }));
  reading.mockRestore();
});

test('an unreadable memory plays the first lesson without counting it as started', async () => {
  await storage.setItem(KEY, '{');
  await openCourse();
  expect(player()).toMatchObject({ uri: 'https://a.example/11' });
  await expect(storage.getItem(KEY)).resolves.toBe('{');
  fireEvent.press(screen.getByRole('tab', { name: 'Course Catalog' }));
  fireEvent.press(screen.getByText('Start'));
  expect(screen.getByRole('radio', { name: 'Lesson 11' })).not.toBeChecked();
});

test('a lesson that has moved plays at its new address', async () => {
  const old = { courseId: '7', hourId: '31', videoUrl: 'https://a.example/old' };
  await storage.setItem(KEY, JSON.stringify(old));
  await openCourse();
  expect(player()).toMatchObject({ uri: 'https://a.example/31' });
});

test('a video that cannot be played says so, and goes on from its place when tried again', async () => {
  const failAt = (currentTime: number) => {
    const playing = player();
    if (playing) playing.currentTime = currentTime;
    act(() => playing?.emit('statusChange', { status: 'error' }));
    expect(player()).toBeUndefined();
    screen.getByText('This video cannot be played');
    fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  };
  await openCourse();
  failAt(63.5);
  expect(player()).toMatchObject({ currentTime: 63.5, playing: true });
  // Still no line: this attempt ends before it has begun.
  failAt(0);
  expect(player()).toMatchObject({ currentTime: 63.5 });
});

test('a lesson pauses while another screen covers it', async () => {
  await openCourse();
  expect(player()).toMatchObject({ playing: true });
  await act(async () => containerRef.navigate('settings'));
  expect(player()).toMatchObject({ playing: false });
});

test('a course without chapters plays nothing', async () => {
  await openCourse({ id: 7, title: 'Charts' });
  expect(player()).toBeUndefined();
  fireEvent.press(screen.getByRole('tab', { name: 'Course Catalog' }));
  await screen.findByText('No course catalog available');
});

test.each([
  ['no word', {}, 'Notification Time'],
  ['no record', [], 'Notification details not found'],
])('an announcement of %s is told apart from none', async (_, data, shown) => {
  answer('/api/article/detail', data);
  open(AnnouncementDetailsScreen, 7);
  await screen.findByText(shown);
});
