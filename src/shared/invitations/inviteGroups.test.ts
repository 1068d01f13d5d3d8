import { findInviteGroup, inviteLink, readInviteServers } from './inviteGroups';

const servers = readInviteServers([
  { exchange_name: 'Old', server_id: 1, invite_info: [{ tag: 'No code', code: '' }] },
  {
    exchange_name: 'MT4/Live',
    server_id: 4,
    invite_info: [
      { tag: 'Standard', code: 'A' },
      { tag: 'Pro', code: 'B' },
    ],
  },
  { exchange_name: 'MT5', server_id: 5, invite_info: [{ tag: 'Standard', code: 'C' }] },
]);

test('keeps servers, but no group without a code', () => {
  expect(servers.map(({ groups }) => groups.map(({ name }) => name))).toEqual([
    [],
    ['MT4/Live/Standard', 'MT4/Live/Pro'],
    ['MT5/Standard'],
  ]);
});

test.each([
  [{ server_id: 5, tag: 'Standard' }, 'C'],
  [{ server_id: 5, tag: 'Pro' }, undefined],
  ['MT5/Standard', 'C'],
  ['MT4/Live/Pro', 'B'],
  ['Renamed/Standard', 'A'],
  ['Pro', 'B'],
  ['', undefined],
])('finds %j again', (wanted, code) => {
  expect(findInviteGroup(servers, wanted)?.code).toBe(code);
});

test.each([
  ['https://a.example/login/register?lang=en', 'https://a.example/login/register?ref=X1'],
  ['https://a.example/login', 'https://a.example/login?ref=X1'],
  ['', ''],
])('invites by %j', (address, link) => expect(inviteLink(address, 'X1')).toBe(link));
