/*
 * Serves avatar pictures and lets members change their avatar, nickname and bio. Avatar and
 * nickname change at once, while a new bio opens a case and waits for its verdict.
 */
import type * as api from '../../src/core/api/profileApi';
import { avatarAddress, AVATAR_PATH, AVATARS, drawAvatar } from '../avatars';
import { forMember, Refusal, type Family } from '../reply';

/**
 * Both limits count UTF-16 units, so many emoji take two.
 */
const NICKNAME_LENGTH = 40;
const BIO_LENGTH = 200;

/**
 * Keyed by the waiting state and the two verdicts, so a verdict can be looked up directly.
 */
const BIO_STATUS = { waiting: 1, refused: 3, done: 2 };

export const createProfileHandlers: Family = ({ book }) => ({
  [AVATAR_PATH]: ({ query }) => drawAvatar(query.get('name') ?? ''),
  '/api/member/avatar_list': forMember<typeof api.getAvatarList>(({ headers: { host } }) =>
    AVATARS.map((name) => avatarAddress(host, name)),
  ),
  '/api/member/update_avatar': forMember<typeof api.updateAvatar>(({ member, body }) => {
    member.avatar = body.avatar;
  }),
  '/api/member/update_nickname': forMember<typeof api.updateNickname>(({ member, body }) => {
    if (!body.nickname || body.nickname.length > NICKNAME_LENGTH) {
      throw new Refusal(20030, 'This nickname is not allowed');
    }
    member.nickname = body.nickname;
  }),
  /** The old bio stays until a clerk has read the new one. */
  '/api/member/update_remark': forMember<typeof api.updateRemark>(({ member, body }) => {
    // Only one bio may wait at a time, so two verdicts cannot compete.
    if (member.individual_resume_audit_status === BIO_STATUS.waiting) {
      throw new Refusal(20031, 'Your last bio is still under review');
    }
    if (body.remark.length > BIO_LENGTH) throw new Refusal(20032, 'This bio is too long');
    member.individual_resume_audit_status = BIO_STATUS.waiting;
    // The callback reads opened, so it must not run before openCase has returned.
    const opened = book.openCase({ memberId: member.id, kind: 'bio' }, (verdict) => {
      member.individual_resume_audit_status = BIO_STATUS[verdict];
      if (verdict === 'done') member.remark = body.remark;
      else member.individual_resume_refuse_reason = opened.reason;
    });
  }),
});
