import { linking } from './linking';

const open = (path: string) => linking.getStateFromPath?.(path, undefined);

test('a link names its routes, outermost first, and the parameters of the last', () => {
  expect(open('homeTabs/mine?from=mail')).toMatchObject({
    routes: [{ name: 'homeTabs', state: { routes: [{ name: 'mine', params: { from: 'mail' } }] } }],
  });
});

test.each([
  'thirdParty',
  'thirdPartyBind?token=stranger',
  '/thirdPartyRegister',
  'login/register?inviteCode=7',
  '/copy-trading/qel-copy/all-signal/signal-details?uuid=1',
  'pamm/pamm-signal/pamm-details?uuid=1',
])('%s opens no route', (path) => {
  expect(open(path)).toBeUndefined();
});
