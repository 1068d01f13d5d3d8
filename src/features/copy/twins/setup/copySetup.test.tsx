/*
 * Drives the setup screen against a sandbox server, from the form through the fund password to the
 * copy that comes of it. openNew or openEdit brings up the form, goToPassword leads on to the
 * password, and one more press on Confirm sends it. The tests then look at the screen, at the
 * toasts, at the requests gathered in a shared list and at the copies the sandbox holds. Replies
 * are dropped, held back or replaced by path to reach the awkward moments in between.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { standardFollowApi } from '@/core/api/followApi';
import { containerRef, type RouteParams } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import CopySetupScreen from '../../standard/CopySetupScreen';
import { toSetupSignal } from '../follower/subscriptions/toSetup';

const SUB = '/api/follow/sub';
const DETAIL = '/api/follow/detail';

/**
 * The callback below keeps pushing into this one array, so it is emptied in place before each test
 * and not replaced.
 */
const requests: string[] = [];
runSandbox('perTest', (line) => void requests.push(line));
beforeEach(async () => {
  requests.length = 0;
  sandbox.book.hold();
  await signIn('trader');
});
const countOf = (path: string) => requests.filter((line) => line.endsWith(path)).length;

/**
 * Tests of a change keep the copy they got here and read its account and settings afterwards,
 * which relies on the sandbox changing its copies in place.
 */
const copiesOf = (name: string) =>
  sandbox
    .copying()
    .copiesOf(memberOf('trader'))
    .filter(({ signal }) => signal.profile.name === name);

/**
 * originMyCopy is registered as well because one test leaves the form for it.
 */
const open = (params: RouteParams) =>
  openScreens({ thisplatform: CopySetupScreen, originMyCopy: null }, params);

/** Opens the form for a signal that the trader does not copy yet, and chooses an account. */
async function openNew(part = {}) {
  // Nordic Swing has to be a signal without a copy by this trader, or the counts of one copy
  // further down would not hold.
  const { id } = sandbox.copying().signals.find(({ profile }) => profile.name === 'Nordic Swing')!;
  const { data } = await standardFollowApi.getQelCopyDetail({ signal_id: id });
  open({ detailData: { ...data, ...part } });
  // The chips appear once the symbols have loaded, so waiting for one keeps the test from working
  // on a half-filled form.
  await screen.findByRole('checkbox', { name: 'EURUSD' });
  await press(/^Follow Account/);
  await screen.findByRole('heading', { name: 'Platform Account' });
  fireEvent.press(await screen.findByRole('radio', { name: /Copies in cents/ }));
}

/** Opens the form for a copy that runs. */
async function openEdit(name: string, part = {}) {
  const { data } = await standardFollowApi.getCopies({ page: 1, page_size: 100, status: 1 });
  const copy = data.list.find(({ signal_name }) => signal_name === name)!;
  // The part is laid over the server's row before toSetupSignal reads it, so a test can hand in
  // its own Symbols or SymbolMatch.
  open({ type: 'originPlatformEdit', detailData: toSetupSignal({ ...copy, ...part }) });
  await screen.findByRole('checkbox', { name: 'EURUSD' });
}

/** Presses on from the form to the fund password, and enters that. */
async function goToPassword(button: string) {
  // The first press is on the form's own button, and the Confirm after it belongs to the step
  // before the password. The last Confirm, which sends, is left to the tests, so that they can set
  // up a reply first.
  await press(button);
  await press('Confirm');
  fireEvent.changeText(await screen.findByLabelText('Fund Password'), '123456');
}

/**
 * Queries and does not get, since tests also check that the sheet has gone, and that needs null in
 * place of an error.
 */
const passwordSheet = () => screen.queryByLabelText('Fund Password');

test('a signal can be copied though the server says nothing of its symbols but their names', async () => {
  const reply = { code: 200, data: { EURUSD: null, XAUUSD: null } };
  sandbox.faults.set('/api/follow/follow_symbol_list', { reply });
  await openNew();
  // A new form starts with all symbols chosen, so this press takes EURUSD out and leaves XAUUSD to
  // be sent.
  fireEvent.press(screen.getByRole('checkbox', { name: 'EURUSD' }));
  await goToPassword('Confirm Follow');
  await press('Confirm');
  await screen.findByText('Follow Successful');
  expect(copiesOf('Nordic Swing')[0]?.settings.symbols).toEqual(['XAUUSD']);
});

test('a copy that is being started cannot be started a second time', async () => {
  await openNew();
  await goToPassword('Confirm Follow');
  // The hold has to be in place before the press. Waiting for arrived then makes sure that the
  // request is under way when the sheet is closed.
  const sub = sandbox.faults.hold(SUB);
  await press('Confirm');
  await sub.arrived;
  fireEvent(screen.getByLabelText('Confirm Follow'), 'accessibilityEscape');
  await waitFor(() => expect(passwordSheet()).toBeNull());
  expect(screen.getByRole('button', { name: 'Confirm Follow' })).toBeBusy();
  await act(async () => sub.release());
  await screen.findByText('Follow Successful');
  // Both numbers are needed: a second request that the server turned down would leave one copy but
  // show in the count.
  expect([countOf(SUB), copiesOf('Nordic Swing').length]).toEqual([1, 1]);
});

test('whoever goes back hears that the copy has started, and can go on in a form opened before then', async () => {
  await openNew();
  // Read while the form is still the current route, because the replace below takes it away.
  const { params } = containerRef.getCurrentRoute()!;
  await goToPassword('Confirm Follow');
  const sub = sandbox.faults.hold(SUB);
  await press('Confirm');
  await sub.arrived;
  act(() => containerRef.dispatch(StackActions.replace('originMyCopy')));
  // This is a new screen with the same params, and the one that sent the request has gone. Its
  // button can be busy only if the running start is remembered outside the screen.
  act(() => containerRef.dispatch(StackActions.push('thisplatform', params)));
  const again = await screen.findByRole('button', { name: 'Confirm Follow' });
  expect(again).toBeBusy();
  await act(async () => sub.release());
  // The multiplier 0.01 reads as 1.00% here. The toast has to appear although the form that
  // started the copy was replaced.
  await waitFor(() =>
    expect(toasts).toEqual(['You have successfully follow Nordic Swing, follow multiplier 1.00%']),
  );
  await waitFor(() => expect(again).not.toBeBusy());
  expect([countOf(SUB), copiesOf('Nordic Swing').length]).toEqual([1, 1]);
});

test('a start without an answer sends the member to their copies, and asks for all digits again', async () => {
  await openNew();
  await goToPassword('Confirm Follow');
  sandbox.faults.set(SUB, { drop: true, times: 1 });
  await press('Confirm');
  await waitFor(() => expect(infos[0]?.content).toMatch(/Look at “My Copy Trading” before/));
  await waitFor(() => expect(passwordSheet()).toBeNull());
  // goToPassword would type the digits again, so the steps are pressed one by one to see the field
  // as it opens: empty, with Confirm disabled.
  await press('Confirm Follow');
  await press('Confirm');
  expect((await screen.findByLabelText('Fund Password')).props.value).toBe('');
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
});

test('nobody pays another price than the one that they have read', async () => {
  const { terms } = sandbox
    .copying()
    .signals.find(({ profile }) => profile.name === 'Nordic Swing')!;
  // The fee of 1 in the route params is deliberately not the signal's. The next line finds the
  // real fee, so the form must show what it loads and not what it was handed.
  await openNew({ fee: 1 });
  await screen.findByText(`${terms.fee} USD/Month`);
  // Changes the price on the server after the form has shown the old one.
  terms.fee = 450;
  await goToPassword('Confirm Follow');

  // The detail is asked for again before the copy is sent. With that request dropped once, the
  // first Confirm ends in a network message and leaves the sheet open for another try.
  sandbox.faults.set(DETAIL, { drop: true, times: 1 });
  await press('Confirm');
  await waitFor(() => expect(toasts.at(-1)).toMatch(/network/));
  expect(passwordSheet()).toBeOnTheScreen();

  await press('Confirm');
  await waitFor(() => expect(toasts.at(-1)).toMatch(/^The fee has changed/));
  await waitFor(() => expect(passwordSheet()).toBeNull());
  screen.getByText('450 USD/Month');
  // Neither attempt may have got as far as the subscription: the first could not check the fee,
  // and the second found 450 in place of the fee shown.
  expect(countOf(SUB)).toBe(0);

  await goToPassword('Confirm Follow');
  await press('Confirm');
  await screen.findByText('Follow Successful');
  expect(countOf(SUB)).toBe(1);
});

test('a copy paid for by the month is prolonged, though its signal takes a share of the profit by now', async () => {
  const [copy] = copiesOf('Quiet Majors');
  await openEdit('Quiet Majors');
  // Comes after openEdit, so the route params still hold the terms from before the change.
  Object.assign(copy!.signal.terms, { fee_type: 2, fee: 21 });
  fireEvent.press(screen.getByRole('checkbox', { name: 'Additional Duration' }));
  fireEvent.press(await screen.findByRole('radio', { name: '21 USD/Month' }));
  await goToPassword('Confirm Edit');
  await press('Confirm');
  await screen.findByText('Edit Successful');
});

test('a multiplier that is too small when the form is confirmed becomes the least one', async () => {
  await openNew();
  const field = screen.getByLabelText('Multiplier');
  fireEvent.changeText(field, '2');
  // The field gets focus but no blur, so confirming has to correct the 0 by itself. The 2 typed
  // earlier shows that 0.01 is not merely the starting value left in place.
  fireEvent(field, 'focus');
  fireEvent.changeText(field, '0');
  await goToPassword('Confirm Follow');
  expect(field.props.value).toBe('0.01');
  await press('Confirm');
  await screen.findByText(/follow multiplier 1.00%/);
  expect(copiesOf('Nordic Swing')[0]?.settings.follow_times).toBe(0.01);
});

test('a change keeps the account, the symbols and the rules that the form shows', async () => {
  const [copy] = copiesOf('Quiet Majors');
  const { account } = copy!;
  // Here the names are plain text with a comma and the rules an object, so the form has to read
  // these shapes as well as JSON text.
  await openEdit('Quiet Majors', {
    Symbols: 'GBPUSD, GONE',
    SymbolMatch: { symbols: { GBPUSD: 'CABLE' } },
  });
  await screen.findByRole('checkbox', { name: 'EURUSD', checked: false });
  screen.getByRole('checkbox', { name: 'GBPUSD', checked: true });
  screen.getByRole('checkbox', { name: 'GONE', checked: true });
  fireEvent.press(screen.getByText('Exact Match'));
  expect(screen.getByText('CABLE')).toBeOnTheScreen();
  await goToPassword('Confirm Edit');
  await press('Confirm');
  await screen.findByText('Edit Successful');
  // toBe compares identity: the copy must still hold the very same account and not one that looks
  // like it.
  expect(copy!.account).toBe(account);
  expect(copy!.settings).toMatchObject({
    symbols: ['GBPUSD', 'GONE'],
    symbol_match: { suffixs: {}, symbols: { GBPUSD: 'CABLE' } },
  });
});

test('a copy that moves to another account goes on copying: it leaves rules behind that find nothing there', async () => {
  const [copy] = copiesOf('Quiet Majors');
  const { signal } = copy!;
  // The second button with this name is the target side of the rule. It is looked up at each call,
  // because moving to another account renders the form anew.
  const target = () => screen.getAllByRole('button', { name: /^Suffix Selection/ })[1];
  async function moveTo(account: RegExp, suffix: string) {
    await press(/^Follow Account/);
    fireEvent.press(await screen.findByRole('radio', { name: account }));
    // A carried rule loses its target only once the account's symbols are known, so the suffix may
    // change some time after the choice.
    await waitFor(() => expect(target()).toHaveAccessibleName(`Suffix Selection: ${suffix}`));
  }
  // mysuffix is the rule from no suffix to ".m", which is why ".m" is expected on the target
  // button later.
  await openEdit('Quiet Majors', {
    SymbolMatch: { mysuffix: '.m', symbols: { XAUUSD: 'GOLD', GBPUSD: 'EURUSD' } },
  });
  await moveTo(/Main/, 'Please select');
  fireEvent.press(target()!);
  fireEvent.press(await screen.findByRole('radio', { name: 'No Suffix' }));
  // Whatever has been chosen elsewhere: the account that copies has its own rules again.
  await moveTo(/Copies(?! in)/, '.m');
  await moveTo(/Copies in cents/, 'Please select');

  await goToPassword('Confirm Edit');
  await press('Confirm');
  await screen.findByText('Edit Successful');
  // Of the three rules only GBPUSD to EURUSD finds its symbol on the cents account. The suffix
  // rule and the one to GOLD are left out.
  expect(copy!.settings.symbol_match).toEqual({ suffixs: {}, symbols: { GBPUSD: 'EURUSD' } });
  const gold = { symbol: 'XAUUSD', cmd: 0, lots: 1 };
  const source = sandbox.market.openPosition(signal.account, gold);
  const order = sandbox.copying().orders.find((one) => one.copy === copy && one.source === source);
  // A gold position opened after the move must still produce an order. A memo takes the ticket's
  // place in the comparison, so it shows up in the message if the test fails.
  expect(order?.memo ?? order?.ticket).toEqual(expect.any(Number));
});

test('a change needs no list of accounts to keep the one that copies', async () => {
  const [copy] = copiesOf('Quiet Majors');
  const { account } = copy!;
  sandbox.faults.set('/api/exchange/follow_opt_my_account', { drop: true });
  // An account whose symbols have no suffix can still say so.
  sandbox.faults.set('/api/follow/follow_symbol_suffixs', { reply: { code: 200, data: [] } });
  await openEdit('Quiet Majors');
  // The list of accounts never arrives, so this label has to be built from the running copy alone.
  expect(screen.getByRole('button', { name: /^Follow Account/ })).toHaveTextContent(
    new RegExp(`MT\\d .*\\| ${account.loginid}(?! ?-)`),
  );
  await screen.findByText('System busy, please try again later');
  await press(/^Suffix Selection/, 1);
  fireEvent.press(await screen.findByRole('radio', { name: 'No Suffix' }));

  await goToPassword('Confirm Edit');
  await press('Confirm');
  await screen.findByText('Edit Successful');
  expect(copy!.account).toBe(account);
});
