import type * as deviceApi from '../../src/core/api/deviceApi';
import type * as api from '../../src/core/api/publicApi';
import { forAnyone, Refusal, type Family } from '../reply';

const noUpdate = { ver: '1.0.0', must_new: '0', content: '', url: '' };

export const createPublicHandlers: Family = ({ broker }) => ({
  '/api/pub/app_review_config': forAnyone<typeof api.getAppReviewConfig>(() => ({
    features: { trade_enabled: true, follow_enabled: true },
  })),
  '/api/pub/get_follow_setting': forAnyone<typeof api.getFollowSetting>(() => ({
    follow_open: 1,
    qel_follow_open: 1,
    pamm_follow_open: 1,
    cross_follow_open: 1,
  })),
  '/api/comm/app_info': forAnyone<typeof api.getConfig>(() => ({
    android: noUpdate,
    ios: noUpdate,
    google: noUpdate,
  })),
  '/api/comm/get_speed': () => null,
  '/api/aff_device/add': forAnyone<typeof deviceApi.addaffDeviceApi>(({ body }) => ({
    device_id: body.unique_id,
  })),
  '/api/pub/refresh_token': ({ body }) => {
    const tokens = broker.renew(body.refresh_token);
    if (!tokens) throw new Refusal(401, 'Please log in again');
    return tokens;
  },
  '/api/rrohibited/checkRestrictionStatus': forAnyone<typeof api.checkSceneRestrictions>(() => ({
    is_banned: false,
  })),
});
