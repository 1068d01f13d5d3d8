import { linking } from './linking';

const open = (path: string) => linking.getStateFromPath?.(path, linking.config);

/** What a link does that arrives while the app runs. */
function follow(path: string) {
  const state = open(path);
  return state && linking.getActionFromState?.(state, linking.config);
}

test('a link names its routes, outermost first, and the parameters of the last', () => {
  expect(open('homeTabs/mine?from=mail')).toMatchObject({
    routes: [{ name: 'homeTabs', state: { routes: [{ name: 'mine', params: { from: 'mail' } }] } }],
  });
});

test('a link that starts the app leaves a way back to the main tabs', () => {
  expect(open('kline?symbol=EURUSD')?.routes).toMatchObject([
    { name: 'homeTabs' },
    { name: 'kline', params: { symbol: 'EURUSD' } },
  ]);
});

test('a link into the running app opens no second copy of the main tabs', () => {
  expect(follow('homeTabs/mine')).toMatchObject({
    type: 'NAVIGATE',
    payload: { name: 'homeTabs', params: { screen: 'mine' }, pop: true },
  });
  expect(follow('kline')).toMatchObject({ type: 'NAVIGATE', payload: { name: 'kline' } });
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

test('the address in a browser keeps the token of a binding to itself', () => {
  const address = (name: string) =>
    linking.getPathFromState?.({ routes: [{ name, params: { bind_id: 'token' } }] }, undefined);
  expect(address('thirdPartyBind')).toBe('/thirdPartyBind');
  expect(address('richText')).toBe('/richText?bind_id=token');
});
