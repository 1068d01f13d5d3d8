import { post } from '../http/client';

import type { Id, Page, PageQuery } from './shapes';

export const getCampaignListApi = <Row>(params: PageQuery & { type: number }) =>
  post<Page<Row>>('/api/campaign/list', params);

/** A missing `detail` means that there is no such campaign. */
export const getCampaignDetailApi = <Detail>(params: { id: number }) =>
  post<{ detail?: Detail }>('/api/campaign/detail', params);

/** Announcements are category 5. `read_status`: -1 all, 0 unread, 1 read. */
export const getPlatformActivityApi = <Row>(
  params: PageQuery & { cate_id: number; read_status: -1 | 0 | 1 },
) => post<Page<Row>>('/api/article/index', params);

/** The content is HTML. */
export const getArticleDetailApi = (params: { id: Id }) =>
  post<{ title?: string; content?: string } | null>('/api/article/detail', params);

/** The days are written "YYYY-MM-DD". */
export const getCalendarApi = <Row>(params: PageQuery & { begin_day?: string; end_day?: string }) =>
  post<Page<Row>>('/api/article/get_calendar', params);

export interface HomeBanner {
  /** The picture's address. */
  pic: string;
  open_url?: string;
}

export const getBannerListApi = (params: { location: string }) =>
  post<HomeBanner[] | null>('/api/campaign/banner_list', params);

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

export const getPopupAdsListApi = () => post<PopupAd[] | null>('/api/campaign/popupads_list');

export const getPopupAdsClickApi = (params: { popupads_id: Id; type: string }) =>
  post('/api/campaign/popupads_click', params);

export const getVideoListApi = <Row>(params: PageQuery & { category: Id }) =>
  post<Page<Row>>('/api/course/video_list', params);

export const getVideoDetailApi = <Course>(params: { id: Id }) =>
  post<Course>('/api/course/video_detail', params);

export const getVideoChildChapterApi = (params: object) =>
  post('/api/course/video_child_chapter', params);

export const getVideoCategoryListApi = () => post('/api/course/list_type', {});

export const getLiveListApi = <Row>(params: PageQuery & { zhibo_status: number }) =>
  post<Page<Row>>('/api/course/live_list', params);

export const getLiveDetailApi = <Detail>(params: { id: number }) =>
  post<{ detail?: Detail }>('/api/course/live_detail', params);
