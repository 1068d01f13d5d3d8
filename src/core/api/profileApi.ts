import { ask } from '../http/ask';
import { post } from '../http/client';

export const updateNickname = (params: { nickname: string }) =>
  post('/api/member/update_nickname', params);

/** The addresses of the pictures that members may choose from. */
export const getAvatarList = () => ask<string[]>([], '/api/member/avatar_list', {});

export const updateAvatar = (params: { avatar: string }) =>
  post('/api/member/update_avatar', params);

/** `check_content_result` is what the review of the text gave. The old bio stays until a clerk has read the new one. */
export const updateRemark = (params: { remark: string; check_content_result: number }) =>
  post('/api/member/update_remark', params);
