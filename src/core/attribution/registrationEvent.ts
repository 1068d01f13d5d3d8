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
      af_registration_method: info.registerMethod || 'email',
      register_country: info.registerCountry ?? '',
      deep_link_sub1: context.deep_link_sub1 ?? '',
      deep_link_sub2: context.deep_link_sub2 ?? '',
      deep_link_sub3: context.deep_link_sub3 ?? '',
      deep_link_value: context.deep_link_value ?? '',
      campaign: context.campaign ?? '',
      media_source: context.media_source ?? '',
      af_sub1: context.af_sub1 ?? '',
      af_sub2: context.af_sub2 ?? '',
      af_sub3: context.af_sub3 ?? '',
      af_sub4: context.af_sub4 ?? '',
      af_sub5: context.af_sub5 ?? '',
      invitation_code: code,
      has_invitation_code: code ? '1' : '0',
      referrer_code: context.referrer_code ?? '',
      uuid: context.uuid ?? '',
      action: context.action ?? '',
      deep_link_url: context.deep_link_url ?? '',
    };
    sdk.logEvent('af_complete_registration', values);
    sdk.logEvent('registration_complete', values);
  } catch {
    // The service only counts; the registration stands.
  }
}
