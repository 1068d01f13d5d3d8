import { storage } from '@/platform/storage';

type Attribution = typeof import('./inviteAttribution');

/** The module as a new start of the app finds it; what is stored stays. */
function restart(): Attribution {
  let module: Attribution | undefined;
  jest.isolateModules(() => {
    jest.doMock('@/platform/storage', () => ({ storage }));
    module = jest.requireActual<Attribution>('./inviteAttribution');
  });
  if (!module) throw new Error('not loaded');
  return module;
}

const KEYS = ['invite_code', 'promotion_full_url', 'invite_code_bound'] as const;
const stored = () => storage.getItems(KEYS);
const LINK = 'https://a.example/?invitation_code=';

let app: Attribution;

beforeEach(async () => {
  await storage.removeItems([
    ...KEYS,
    'af_invite_attribution_meta_v1',
    'af_first_deeplink_context_v1',
  ]);
  app = restart();
});

test('a weaker source adds only what is missing', async () => {
  await storage.setItem('invite_code_bound', 'true');
  await app.applyDirectDeepLinkAttribution({
    data: { deep_link_sub1: 'DIRECT', link: 'https://s.example/?c=spring', referrer_code: 'R1' },
  });
  await app.applyUniversalLinkAttribution(`${LINK}OTHER&c=autumn&referrer_code=R2&uuid=5`);

  expect(await stored()).toEqual(['DIRECT', 'https://s.example/?c=spring', null]);
  expect(await app.getFirstDeepLinkContext()).toEqual({
    deep_link_sub1: 'DIRECT',
    invitation_code: 'DIRECT',
    deep_link_url: 'https://s.example/?c=spring',
    campaign: 'spring',
    referrer_code: 'R1',
    uuid: '5',
  });
});

test('of two links the newer one wins, and one without a code is still the promotion link', async () => {
  await app.applyUniversalLinkAttribution(`${LINK}ONE`);
  await app.applyUniversalLinkAttribution(`${LINK}TWO`);
  expect(await stored()).toEqual(['TWO', `${LINK}TWO`, null]);

  await app.applyUniversalLinkAttribution('https://a.example/?campaign=x');
  expect(await stored()).toEqual(['TWO', 'https://a.example/?campaign=x', null]);
  expect((await app.getFirstDeepLinkContext()).campaign).toBeUndefined();
});

test('the stronger source wins however the two overlap', async () => {
  await Promise.all([
    app.applyDirectDeepLinkAttribution({ deep_link_sub1: 'DIRECT', link: 'https://s.example/' }),
    app.applyUniversalLinkAttribution(`${LINK}OTHER`),
  ]);
  expect(await stored()).toEqual(['DIRECT', 'https://s.example/', null]);
});

test('install data counts only while nothing stronger is known', async () => {
  const install = (code: string) =>
    app.applyInstallConversionAttribution({ data: { deep_link_sub1: code, campaign: code } });
  await install('FIRST');
  app = restart();
  await install('SECOND');
  expect(await stored()).toEqual(['SECOND', null, null]);

  await app.applyUniversalLinkAttribution(`${LINK}LINK`);
  await install('THIRD');
  expect(await stored()).toEqual(['LINK', `${LINK}LINK`, null]);
  expect((await app.getFirstDeepLinkContext()).campaign).toBe('SECOND');
});

test.each(['not json', '{"source":"","at":1}', '{"source":"direct_deeplink","at":"1"}'])(
  'a stored attribution of %s counts as none',
  async (text) => {
    await storage.setItem('af_invite_attribution_meta_v1', text);
    await app.applyUniversalLinkAttribution(`${LINK}NEW`);
    expect((await stored())[0]).toBe('NEW');
  },
);
