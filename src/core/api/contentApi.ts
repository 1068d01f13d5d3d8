import { ask, formed } from '../http/ask';
import { post, type ApiEnvelope } from '../http/client';
import { inForm, type EmptyReply } from '../http/replyForm';
import { isRecord } from '../records';

import type { Id, Page, PageQuery } from './shapes';

/** Unix seconds as a number or as text, as in all records here. */
type Time = number | string;

/** 0 asks for all of them. */
export type CampaignType = 0 | 1 | 2 | 3;

export interface CampaignItem {
  id: Id;
  pic?: string;
  type_text?: string;
  title?: string;
  created_at?: Time;
}

export interface CampaignDetail {
  title?: string;
  /** "1" bonus, "2" trading, "3" promotion. */
  type?: Id;
  created_at?: Time;
  start_time?: Time;
  end_time?: Time;
  /** HTML whose character references were written twice, as in all details here. */
  content?: string;
}

/** Without a list a page counts as failed. */
type Published<Row> = Partial<Page<Row>>;
const NOTHING_PUBLISHED = { list: () => [] as const, total: () => 0 };

export const getCampaignListApi = (params: PageQuery & { type: CampaignType }) =>
  ask<Published<CampaignItem>>(NOTHING_PUBLISHED, '/api/campaign/list', params);

/** A missing `detail` means that there is no such campaign. */
export const getCampaignDetailApi = (params: { id: number }) =>
  ask<{ detail?: CampaignDetail }>({ detail: () => ({}) }, '/api/campaign/detail', params);

export interface AnnouncementItem {
  id: Id;
  title?: string;
  description?: string;
  create_time?: Time;
}

export interface ArticleDetail {
  title?: string;
  create_time?: Time;
  content?: string;
}

/** Announcements are category 5. `read_status`: -1 all, 0 unread, 1 read. */
export const getPlatformActivityApi = (
  params: PageQuery & { cate_id: number; read_status: -1 | 0 | 1 },
) => ask<Published<AnnouncementItem>>(NOTHING_PUBLISHED, '/api/article/index', params);

/** Null where there is no such article. One without a word is one all the same. */
export async function getArticleDetailApi(params: { id: Id }) {
  const reply = await post('/api/article/detail', params);
  const isThere = isRecord(reply.data) && !Array.isArray(reply.data);
  return { ...reply, data: isThere ? (inForm(reply.data, {}) as ArticleDetail) : null };
}

export interface EconomicCalendarEvent {
  id: Id;
  country?: string;
  /** Its code, such as "USD". */
  currency?: string;
  /** Its importance, up to 5. */
  rank?: number | string;
  title?: string;
  /** The figure before, the one expected and the one that came. */
  prev?: string;
  predictive_value?: string;
  pub_value?: string;
  /** A text, shown as it comes. */
  day?: string;
}

/** The days are written "YYYY-MM-DD". */
export const getCalendarApi = (params: PageQuery & { begin_day?: string; end_day?: string }) =>
  ask<Published<EconomicCalendarEvent>>(NOTHING_PUBLISHED, '/api/article/get_calendar', params);

export interface HomeBanner {
  /** The picture's address. */
  pic: string;
  open_url?: string;
}

export const getBannerListApi = (params: { location: string }) =>
  ask<HomeBanner[]>([], '/api/campaign/banner_list', params);

export interface PopupAd {
  id: Id;
  /** 2 is a picture alone, any other a page with a text. */
  type: Id;
  name?: string;
  pic: string;
  /** HTML whose entities were written twice. */
  content?: string;
  open_url?: string;
}

/** Android ends an app that reads out a number in place of a name. */
export const getPopupAdsListApi = () =>
  ask<PopupAd[]>([{ name: () => '' }], '/api/campaign/popupads_list');

export const getPopupAdsClickApi = (params: { popupads_id: Id; type: string }) =>
  post('/api/campaign/popupads_click', params);

export interface CourseVideo {
  id: Id;
  cover?: string;
  category_text?: string;
  title?: string;
  listed_time?: Time;
}

export interface CourseLesson {
  id: Id;
  title?: string;
  video_url?: string;
}

export interface CourseChapter {
  id: Id;
  title?: string;
  hours: CourseLesson[];
  children: CourseChapter[];
}

export interface CourseDetail extends CourseVideo {
  short_title?: string;
  content?: string;
  /** A course without this field has nothing to play, and its picture is `pic`. */
  chapteres?: CourseChapter[];
  pic?: string;
}

/** Category 0 asks for all of them. */
export const getVideoListApi = (params: PageQuery & { category: Id }) =>
  ask<Published<CourseVideo>>(NOTHING_PUBLISHED, '/api/course/video_list', params);

const CHAPTER: EmptyReply<CourseChapter> = {
  hours: [],
  get children() {
    return [CHAPTER] as const;
  },
};

/** Null in place of the chapters is an empty list of them, and no missing one. */
const withChapters = (reply: ApiEnvelope): ApiEnvelope =>
  isRecord(reply.data) && reply.data.chapteres === null
    ? { ...reply, data: { ...reply.data, chapteres: [] } }
    : reply;

export const getVideoDetailApi = (params: { id: Id }) =>
  formed<CourseDetail | null>(
    () => ({ chapteres: () => [CHAPTER] }),
    post('/api/course/video_detail', params).then(withChapters),
  );

export const getVideoChildChapterApi = (params: object) =>
  post('/api/course/video_child_chapter', params);

export const getVideoCategoryListApi = () => post('/api/course/list_type', {});

/** 1 not started, 2 live, 3 ended; 0 asks for all of them. */
export type LiveStatus = 0 | 1 | 2 | 3;

export interface LiveSession {
  id: Id;
  pic?: string;
  type_text?: string;
  title?: string;
  start_time?: Time;
}

export interface LiveDetail extends Omit<LiveSession, 'id'> {
  /** A `LiveStatus`, perhaps as text. */
  zhibo_status?: number | string;
  /** Plain text. */
  brief?: string;
  content?: string;
  join_url?: string;
  recording_files?: { share_url?: string; recording_play_passcode?: string } | null;
}

export const getLiveListApi = (params: PageQuery & { zhibo_status: LiveStatus }) =>
  ask<Published<LiveSession>>(NOTHING_PUBLISHED, '/api/course/live_list', params);

/** A missing `detail` means that there is no such broadcast. */
export const getLiveDetailApi = (params: { id: number }) =>
  ask<{ detail?: LiveDetail }>({ detail: () => ({}) }, '/api/course/live_detail', params);
