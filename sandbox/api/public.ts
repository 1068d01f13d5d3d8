import { Refusal, type Handler } from '../reply';

const noUpdate = { ver: '1.0.0', must_new: '0', content: '', url: '' };

export const publicHandlers: Record<string, Handler> = {
  '/api/pub/app_review_config': () => ({
    features: { trade_enabled: true, follow_enabled: true },
  }),
  '/api/pub/get_follow_setting': () => ({
    follow_open: 1,
    qel_follow_open: 1,
    pamm_follow_open: 1,
    cross_follow_open: 1,
  }),
  '/api/comm/app_info': () => ({ android: noUpdate, ios: noUpdate, google: noUpdate }),
  '/api/comm/get_speed': () => null,
  '/api/aff_device/add': ({ body }) => ({ device_id: body.unique_id }),
  '/api/pub/refresh_token': ({ broker, body }) => {
    const tokens = broker.renew(body.refresh_token);
    if (!tokens) throw new Refusal(401, 'Please log in again');
    return tokens;
  },
  '/api/rrohibited/checkRestrictionStatus': () => ({ is_banned: 0 }),
};
