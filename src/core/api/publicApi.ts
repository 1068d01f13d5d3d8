import { ask } from '../http/ask';
import type { RequestOptions } from '../http/client';
import type { Numeric } from '../trading/types';
import type { AppConfig, CountryData, FollowSettings } from '../types';

/** The switches come as the server wrote them: one that is no flag makes all of them void. */
export const getAppReviewConfig = () =>
  ask<{ features?: unknown }>({}, '/api/pub/app_review_config', {}, { isBackground: true });

export const getFollowSetting = () =>
  ask<FollowSettings | null>(() => ({}), '/api/pub/get_follow_setting');

const VERSION = () => ({ ver: '' });

export const getConfig = (options?: RequestOptions) =>
  ask<AppConfig>(
    { android: VERSION, ios: VERSION, google: VERSION },
    '/api/comm/app_info',
    undefined,
    options,
  );

/** An agreement or article by its code, as HTML. */
export const getArticleContent = (params: { type: string }) =>
  ask<{ content?: string }>({}, '/api/pub/get_agrement_article_info', params);

export const getCountry = () =>
  ask<CountryData[]>(
    [{ name: '', code: '', phone_code: () => '', tel: () => '', mark: () => '' }],
    '/api/pub/get_country',
  );

export interface SceneRestriction {
  /** Truthy: the scene is blocked for this account. */
  is_banned: boolean;
  type_name?: string;
  remark?: string;
  operation_time?: Numeric;
}

export const checkSceneRestrictions = (
  params: {
    type: string[];
    loginid?: number | string;
    server_id?: number | string;
    email?: string;
  },
  options?: RequestOptions,
) =>
  ask<SceneRestriction>(
    { is_banned: false },
    '/api/rrohibited/checkRestrictionStatus',
    params,
    options,
  );
