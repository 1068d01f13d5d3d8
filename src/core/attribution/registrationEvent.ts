import { CONTEXT_FIELDS } from './context';
import { getFirstDeepLinkContext } from './inviteAttribution';
import { loadAttributionSdk, setAppsFlyerUserId } from './sdk';

interface CompletedRegistration {
  userId?: string | number;
  registerCountry?: string;
  /** "email", or the provider of a social sign-in. */
  registerMethod?: string;
  invitationCode?: string;
}

/** Reports a new member to the attribution service, with the campaign that brought them. */
export async function trackAfCompleteRegistration(info: CompletedRegistration): Promise<void> {
  try {
    const sdk = await loadAttributionSdk();
    if (!sdk) return;
    if (info.userId) await setAppsFlyerUserId(info.userId);
    const context = await getFirstDeepLinkContext();
    const code = info.invitationCode || context.deep_link_sub1 || context.invitation_code || '';
    const values = {
      ...Object.fromEntries(CONTEXT_FIELDS.map((field) => [field, context[field] ?? ''])),
      af_registration_method: info.registerMethod || 'email',
      register_country: info.registerCountry ?? '',
      invitation_code: code,
      has_invitation_code: code ? '1' : '0',
    };
    sdk.logEvent('af_complete_registration', values);
    sdk.logEvent('registration_complete', values);
  } catch {
    // The service only counts; the registration stands.
  }
}
