import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import type * as api from '../../src/core/api/contentApi';
import { coverAddress, escapeTwice } from '../editorial';
import { forMember, pageOf, type Family } from '../reply';

const VIDEO_PATH = '/course/video';
const VIDEO = join(__dirname, '../media/lesson.mp4');
const HOUR = 60 * 60;
const DAY = 24 * HOUR;

/** The courses' names, with the word on their covers. */
const TOPICS: [category: string, title: string][] = [
  ['Basics', 'Reading a candlestick chart'],
  ['Risk', 'How large should a position be? Margin, leverage and the size of a stop'],
  ['Technical analysis', 'Support and resistance'],
  ['Gold', 'What moves the price of gold'],
  ['Psychology', 'Losing streaks'],
  ['Indices', 'Trading the open of the stock exchanges'],
];
const LEVELS = ['for beginners', 'in practice', 'in depth', 'questions and answers'];
const COURSES = TOPICS.length * LEVELS.length;
/** Has nothing to watch yet. */
const ANNOUNCED = 2;

type Host = string | undefined;

const lesson = (host: Host, id: string, title: string): api.CourseLesson => ({
  id,
  title,
  video_url: `http://${host}${VIDEO_PATH}?lesson=${id}`,
});

const chaptersOf = (host: Host, course: number): api.CourseChapter[] => [
  {
    id: course * 10 + 1,
    title: 'Getting started',
    hours: [
      lesson(host, `${course}-1`, 'What you need'),
      lesson(
        host,
        `${course}-2`,
        'The first look at a chart and everything that can be read from it',
      ),
    ],
    children: [],
  },
  {
    id: course * 10 + 2,
    title: 'Patterns and what they tell',
    hours: [lesson(host, `${course}-3`, 'Overview')],
    children: [
      {
        id: course * 10 + 3,
        title: 'Reversals',
        hours: [
          lesson(host, `${course}-4`, 'Hammer'),
          lesson(host, `${course}-5`, 'Engulfing candles'),
          { id: `${course}-6`, title: 'Evening star (coming soon)' },
        ],
        children: [],
      },
      { id: course * 10 + 4, title: 'Continuations', hours: [], children: [] },
    ],
  },
  { id: course * 10 + 5, title: 'Exam', hours: [], children: [] },
];

function courseAt(host: Host, start: number, index: number): api.CourseDetail {
  const id = COURSES - index;
  const [category_text, topic] = TOPICS[index % TOPICS.length]!;
  const level = LEVELS[Math.floor(index / TOPICS.length)]!;
  const cover = coverAddress(host, id);
  return {
    id,
    cover,
    category_text,
    title: `${topic}: ${level}`,
    listed_time: start - (index * 5 + 1) * DAY,
    short_title: 'Short lessons that you can watch between two trades.',
    content: escapeTwice(
      `<h3>What you will learn</h3><ul><li>Reading prices &amp; volumes</li><li>Planning an exit <strong>before</strong> the entry</li></ul>` +
        `<p>Practise on a <a href="https://example.com/demo">demo account</a> first.</p>`,
    ),
    ...(index === ANNOUNCED ? { pic: cover } : { chapteres: chaptersOf(host, id) }),
  };
}

const BROADCASTS: [type: string, title: string][] = [
  ['Webinar', 'Central banks this week'],
  ['Market outlook', 'Gold, oil and the dollar: what to watch'],
  ['Questions and answers', 'Ask our analysts'],
];
const BROADCAST_COUNT = 26;
/** How many are still to come, one a day. The next one has just begun. */
const PLANNED = 3;

interface Broadcast extends api.LiveDetail {
  id: number;
  zhibo_status: 1 | 2 | 3;
}

function broadcastAt(host: Host, start: number, index: number): Broadcast {
  const id = 300 - index;
  const [type_text, title] = BROADCASTS[index % BROADCASTS.length]!;
  const zhibo_status = index < PLANNED ? 1 : index === PLANNED ? 2 : 3;
  return {
    id,
    type_text,
    zhibo_status,
    pic: coverAddress(host, id),
    title: `${title} (no. ${id})`,
    start_time: start - HOUR / 4 + (PLANNED - index) * DAY,
    brief: 'An hour with our analysts. Bring your questions.',
    content: escapeTwice(
      `<p>We look at the <strong>calendar</strong>, at open positions &amp; at your questions.</p>` +
        `<p>Slides: <a href="https://example.com/slides/${id}">download</a></p>`,
    ),
    join_url: `https://example.com/join/${id}`,
    ...(zhibo_status === 3 && {
      recording_files: {
        // Some addresses have a query already.
        share_url: `https://example.com/recordings/${id}${id % 2 ? '?lang=en' : ''}`,
        recording_play_passcode: `demo${id}`,
      },
    }),
  };
}

export const createCourseHandlers: Family = () => {
  const start = Math.floor(Date.now() / 1000);
  const courses = (host: Host) =>
    Array.from({ length: COURSES }, (_, index) => courseAt(host, start, index));
  const broadcasts = (host: Host) =>
    Array.from({ length: BROADCAST_COUNT }, (_, index) => broadcastAt(host, start, index));

  return {
    [VIDEO_PATH]: () => readFile(VIDEO),
    '/api/course/video_list': forMember<typeof api.getVideoListApi>(
      ({ body, headers: { host } }) => ({
        list: pageOf(courses(host), body.page, body.page_size),
        total: COURSES,
      }),
    ),
    '/api/course/video_detail': forMember<typeof api.getVideoDetailApi>(
      ({ body, headers: { host } }) =>
        courses(host).find(({ id }) => String(id) === String(body.id)) ?? null,
    ),
    '/api/course/live_list': forMember<typeof api.getLiveListApi>(({ body, headers: { host } }) => {
      const matching = broadcasts(host).filter(
        ({ zhibo_status }) => !body.zhibo_status || zhibo_status === body.zhibo_status,
      );
      return {
        list: pageOf(matching, body.page, body.page_size),
        total: matching.length,
      };
    }),
    '/api/course/live_detail': forMember<typeof api.getLiveDetailApi>(
      ({ body, headers: { host } }) => ({
        detail: broadcasts(host).find(({ id }) => id === body.id),
      }),
    ),
  };
};
