import { attribution } from '@/platform/attribution';

import { applyUniversalLinkAttribution } from './inviteAttribution';
import { trackAfCompleteRegistration } from './registrationEvent';

jest.mock('@/platform/attribution', () => ({
  attribution: { setUserId: jest.fn(), logEvent: jest.fn() },
}));

test('a registration is reported twice, with the campaign that brought the member', async () => {
  await trackAfCompleteRegistration({ userId: 7, invitationCode: 'TYPED', registerCountry: 'FR' });
  expect(attribution.setUserId).toHaveBeenCalledWith('7');
  expect(jest.mocked(attribution.logEvent).mock.calls.map(([name]) => name)).toEqual([
    'af_complete_registration',
    'registration_complete',
  ]);
  expect(attribution.logEvent).toHaveBeenLastCalledWith(
    'registration_complete',
    expect.objectContaining({
      af_registration_method: 'email',
      register_country: 'FR',
      campaign: '',
      invitation_code: 'TYPED',
      has_invitation_code: '1',
    }),
  );

  await applyUniversalLinkAttribution('https://a.example/?deep_link_sub1=LINK&c=spring');
  await trackAfCompleteRegistration({ registerMethod: 'google' });
  expect(attribution.logEvent).toHaveBeenLastCalledWith(
    'registration_complete',
    expect.objectContaining({
      af_registration_method: 'google',
      campaign: 'spring',
      invitation_code: 'LINK',
    }),
  );
});
