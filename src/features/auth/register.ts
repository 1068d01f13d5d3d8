import { checkEmail, getCode, reg } from '@/core/api/memberApi';
import { trackAfCompleteRegistration } from '@/core/attribution/registrationEvent';
import { failureMessage } from '@/core/http/envelope';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import type { AuthTokens } from '@/core/types';
import { storage } from '@/platform/storage';
import { startGuide } from '@/shared/guide/startGuide';

import { completeSignIn, receiveTokens } from './completeSignIn';
import {
  registrationRecord,
  type ProviderIdentity,
  type RegistrationForm,
} from './registrationForm';

const PROMOTION_KEY = 'promotion_full_url';
const REGISTRATION_CODE = 0;

/** What earlier versions of the app kept of a campaign goes with the invitation. */
const INVITATION_KEYS = [
  'invite_code',
  'campaign',
  'track1',
  'track2',
  'track3',
  'track4',
  'track5',
];

export async function sendRegistrationCode(email: string): Promise<void> {
  await checkEmail({ email });
  await getCode({ email, type: REGISTRATION_CODE });
}

interface Origin {
  invitationCode: string;
  /** The code with which a link opened the screen. */
  linkedCode?: string;
  identity?: ProviderIdentity;
}

/** The invitation has served; one that was found in the storage serves others too. */
async function forgetInvitation(linkedCode: string | undefined): Promise<void> {
  if (((await storage.getItem('invite_code')) ?? undefined) !== linkedCode) return;
  await storage.removeItems(INVITATION_KEYS);
}

/** Makes a visitor a member and lets them in. */
export async function register(form: RegistrationForm, origin: Origin): Promise<void> {
  const { linkedCode, identity } = origin;
  const promotionUrl = (await storage.getItem(PROMOTION_KEY).catch(() => null)) ?? '';
  const record = registrationRecord(form, { ...origin, promotionUrl });
  const { invitation_code: invitationCode } = record;
  let tokens: AuthTokens | null;
  try {
    tokens = await receiveTokens(reg(record));
  } catch (failure) {
    Toast.error(failureMessage(failure) ?? i18n.t('register:registerFailed'));
    return;
  }
  if (!tokens) return;

  const member = await completeSignIn(tokens, {
    greeting: i18n.t('register:registerSuccess'),
    settle: () =>
      Promise.allSettled([
        invitationCode && storage.setItem('invite_code_bound', 'true'),
        storage.removeItem(PROMOTION_KEY),
        !identity && startGuide(),
      ]),
  });
  await trackAfCompleteRegistration({
    userId: member?.id,
    registerCountry: form.country?.name,
    registerMethod: identity ? identity.platform || 'third_party' : 'email',
    invitationCode,
  });
  if (!identity) await forgetInvitation(linkedCode).catch(() => {});
}
