import axios from 'axios';
import { Decimal } from 'decimal.js';

import { getDownloadCenterList } from '../../../src/core/api/ibApi';
import { exportMyMembersAll } from '../../../src/core/api/ibCustomersApi';
import * as api from '../../../src/core/api/ibInvitesApi';
import {
  exportCommissionIbLogNew,
  getCommissionIbLogListNew,
} from '../../../src/core/api/ibReportsApi';
import { reg } from '../../../src/core/api/memberApi';
import { getInviteUrlNew } from '../../../src/core/api/memberReferralApi';
import { memberOf, runSandbox, sandbox, signIn } from '../../../src/testing/sandbox';

runSandbox('perTest');
beforeEach(async () => {
  sandbox.market.hold();
  await signIn('partner');
});

const ALL = { page: 1, page_size: 100, keyword: '', start_time: '', end_time: '' };

test('a renamed code invites in place of the old one, until it is disabled', async () => {
  const rename = (code: string, newCode: string) => api.changeMyCode({ code, newCode });
  await rename('S1002', 'Ian2026');
  await expect(rename('T1002', 'Ian2026')).rejects.toMatchObject({
    message: 'This invitation code is already taken',
  });
  const { data: codes } = await api.getInviteList(ALL);
  expect(codes.list!.map(({ code, url }) => [code, url.split('?ref=')[1]])).toEqual(
    ['Ian2026', 'R1002', 'T1002', 'P1002'].map((code) => [code, code]),
  );
  const linked = async () => (await getInviteUrlNew()).data.invite_list[0]?.invite_info[0]?.code;
  expect(await linked()).toBe('Ian2026');

  async function inviterBy(invitation_code: string): Promise<unknown> {
    const name = `guest${sandbox.broker.members.length}`;
    await reg({ email: `${name}@demo.example`, bindId: `google:${name}`, invitation_code });
    return memberOf(name).parent_id;
  }
  const partner = memberOf('partner').id;
  expect([await inviterBy('Ian2026'), await inviterBy('S1002')]).toEqual([partner, undefined]);
  await api.changeInviteCodeStatus({ invent_code: 'Ian2026', status: 0 });
  expect([await inviterBy('Ian2026'), await linked()]).toEqual([undefined, '']);
});

test('customers are exported for a month at most, of their trades or else of their registrations', async () => {
  const end_time = Math.floor(Date.now() / 1000);
  const last = (days: number) => ({ start_time: end_time - days * 86_400, end_time });
  const [month, year] = [last(31), last(365)];
  for (const filter of [{ last_trade_time: month }, { register_time: month }]) {
    await exportMyMembersAll(filter);
  }
  for (const filter of [{}, { last_trade_time: year }, { register_time: year }]) {
    await expect(exportMyMembersAll(filter)).rejects.toMatchObject({ code: 500 });
  }
});

test('an exported file holds the rows of its list, whatever their texts contain', async () => {
  memberOf('trader').nickname = 'Tara "T", Trader';
  const filter = { comm_from: 0, member_id: memberOf('trader').id };
  const { data: rebates } = await getCommissionIbLogListNew({ ...filter, page: 1, page_size: 10 });
  await exportCommissionIbLogNew(filter);
  const newest = async () => {
    const { data } = await getDownloadCenterList({ page: 1, page_size: 1, scene_type: 1 });
    return data.list[0]!;
  };
  while (!(await newest()).download_url);
  const { download_url, file_size } = await newest();
  const file: Buffer = (await axios.get(download_url!, { responseType: 'arraybuffer' })).data;
  expect(file).toHaveLength(Number(file_size));

  const [titles, ...rows] = file.toString().trim().split('\r\n');
  expect(titles).toMatch(/^Booked \(UTC\),.*,Rebate \(USD\)$/);
  expect(rows).toHaveLength(Number(rebates.total));
  expect(rows[0]).toContain(',"Tara ""T"", Trader",');
  const amounts = rows.map((row) => row.split(',').at(-1)!);
  expect(Decimal.sum(...amounts).toNumber()).toBe(rebates.amount);
});

test('members have the groups that were approved, and only a rejected application is made again', async () => {
  const members = [memberOf('trader').id, memberOf('client1102').id];
  await api.applyGroup({ member_id: members, apply_group: ['101-Raw', '103-VIP'] });
  const groups = async () => {
    const { list } = (await api.getMemberGroupList(ALL)).data;
    return members.map((id) => list!.find(({ member_id }) => member_id === id)?.agent_remark);
  };
  const applications = async () =>
    (await api.getAlletRecordList(ALL)).data.list!.filter(({ member_id }) =>
      members.includes(Number(member_id)),
    );
  const decide = (verdict: 'done' | 'refused', memberId: number) =>
    sandbox.book.decide(
      sandbox.book.cases.findLast((one) => one.memberId === memberId)!.id,
      verdict,
    );
  expect(await groups()).toEqual(['', '']);

  decide('done', members[0]!);
  decide('refused', members[1]!);
  expect(await groups()).toEqual(['Raw,VIP', '']);
  const [rejected, approved] = await applications();
  expect([rejected?.status, approved?.status]).toEqual([-1, 9]);

  await expect(api.getApplyReset({ id: approved!.id })).rejects.toMatchObject({ code: 422 });
  await api.getApplyReset({ id: rejected!.id });
  expect((await applications()).map(({ status }) => status)).toEqual([0, 9]);
  decide('done', members[1]!);
  expect(await groups()).toEqual(['Raw,VIP', 'Raw,VIP']);
});
