import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';

import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { containerRef } from '@/core/navigation/navigationRef';
import { WebView, type WebViewProps } from '@/platform/WebView';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import AgreementsDetailsScreen from './AgreementsDetailsScreen';
import ContractAgreementScreen from './ContractAgreementScreen';

jest.mock('@/platform/WebView', () => ({ WebView: jest.fn() }));

const SAFETY = '/api/member/safety_guarantee_tip_info';
const SIGN = '/api/v2/agreement/agree_ib_agreement';
const LIST = '/api/agreement/list_agreement';
const PICTURE = 'data:image/png;base64,iVBORw0KGgo=';

const askForIdentity = jest.spyOn(globalDialogs.kyc, 'open').mockReturnValue(true);

/** The pad's page, as far as the app hears and runs it. */
let pad: WebViewProps;
const runScript = jest.fn();
const draw = (message: object) => act(() => pad.onMessage?.(JSON.stringify(message)));

runSandbox('perTest');
beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(WebView).mockImplementation(function Page(props) {
    const { ref, source } = props;
    useImperativeHandle(ref, () => ({ runScript, postMessage: jest.fn() }));
    if ('html' in source) pad = props;
    return <></>;
  });
});

async function openAs(name: string, type?: string) {
  await signIn(name);
  const screens = {
    contractAgreement: ContractAgreementScreen,
    agreementsDetails: AgreementsDetailsScreen,
  };
  openScreens(screens, { type });
  await screen.findAllByText('Agreement Type');
}

const openRoutes = () => containerRef.getRootState()?.routes.map(({ name }) => name);

test('an agreement opens once for two presses, and not for a member who has chosen another tab', async () => {
  await openAs('trader', 'no such status');
  expect(screen.getByRole('tab', { name: 'All' })).toBeSelected();

  const late = sandbox.faults.hold(SAFETY);
  await press(/^Sign /);
  await act(() => late.arrived);
  await act(async () => void fireEvent.press(screen.getByRole('tab', { name: 'Signed' })));
  late.release();
  await screen.findAllByText('Signing Device');

  const first = sandbox.faults.hold(SAFETY);
  await press(/^View /);
  await press('Limited Power of Attorney');
  await act(() => first.arrived);
  expect(openRoutes()).toEqual(['contractAgreement']);
  first.release();
  await waitFor(() => expect(openRoutes()).toHaveLength(2));
  await screen.findByText('Signed', { exact: true });
  expect(screen.queryByText('Handwritten Signature')).toBeNull();
  expect(containerRef.getCurrentRoute()?.params).toMatchObject({
    status: 2,
    url: expect.stringContaining('/signed.pdf'),
  });
});

test('states that could not be loaded can be asked for again', async () => {
  await signIn('trader');
  sandbox.faults.set('/api/agreement/list_type', { reply: { code: 1, message: 'No' }, times: 1 });
  openScreens({ contractAgreement: ContractAgreementScreen }, {});
  await screen.findByText('Retry');
  await press('Retry');
  await screen.findByRole('tab', { name: 'All' });
});

test('a broker agreement waits for the identity of whoever is to sign it', async () => {
  await openAs('newcomer');
  await press(/^Sign /);
  await waitFor(() => expect(askForIdentity).toHaveBeenCalledTimes(1));
  expect(openRoutes()).toEqual(['contractAgreement']);
});

test('what stands on the pad when it closes is what the member signs with', async () => {
  await openAs('trader', '1');
  await press(/^Sign /);
  await screen.findByText('Handwritten Signature');
  await press('Confirm Signature');
  expect(toasts.at(-1)).toBe('Please sign first');

  await press('Sign Now');
  await draw({ round: 0, picture: 'data:old' });
  await press('Clear Signature');
  await draw({ round: 0, picture: 'data:old' });
  act(() => pad.onLoadEnd?.());
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  // The page still has the last stroke.
  expect(runScript).toHaveBeenLastCalledWith('finishPad()');
  screen.getByRole('button', { name: 'Clear Signature' });
  await draw({ round: 1, picture: PICTURE, isLast: true });
  expect(screen.queryByRole('button', { name: 'Clear Signature' })).toBeNull();

  await press('Confirm Signature');
  expect(toasts.at(-1)).toBe('Please read and agree to the contract first');
  fireEvent.press(screen.getByRole('checkbox'));
  sandbox.faults.set(SIGN, { reply: { code: 500, message: 'Down' }, times: 1 });
  await press('Confirm Signature');
  await waitFor(() => expect(toasts.at(-1)).toBe('Sign failed'));

  toasts.length = 0;
  sandbox.faults.set(SIGN, { drop: true, times: 1 });
  // Nor can it be found out.
  sandbox.faults.set(LIST, { reply: { code: 500, message: 'Down' }, times: 1 });
  await press('Confirm Signature');
  await waitFor(() =>
    expect(infos).toMatchObject([{ content: expect.stringContaining('no answer yet') }]),
  );
  expect(toasts).not.toContain('Sign failed');

  const waiting = () => screen.getAllByRole('button', { name: /^Sign / }).length;
  await press('Confirm Signature');
  await waitFor(() => expect(toasts.at(-1)).toBe('Signed successfully'));
  await waitFor(() => expect(openRoutes()).toHaveLength(1), { timeout: 3000 });
  await waitFor(() => expect(waiting()).toBe(2));
  const trader = memberOf('trader');
  expect(sandbox.agreements.lastSignature(trader)).toBe(PICTURE);
});

test('an agreement whose signature got no answer counts as signed when the list says so', async () => {
  await openAs('trader', '1');
  await press(/^Sign /);
  await screen.findByText('Handwritten Signature');
  await press('Sign Now');
  await draw({ round: 0, picture: PICTURE, isLast: true });
  fireEvent.press(screen.getByRole('checkbox'));
  const trader = memberOf('trader');
  const [contract] = sandbox.agreements.of(trader);
  async function before() {
    sandbox.agreements.sign(trader, contract!.uuid, PICTURE, { device_id: '' });
  }
  sandbox.faults.set(SIGN, { before, drop: true, times: 1 });
  await press('Confirm Signature');
  await waitFor(() => expect(toasts.at(-1)).toBe('Signed successfully'));
  expect(toasts).not.toContain('Sign failed');
});

test('a pad that was cleared and left empty leaves no signature', async () => {
  await openAs('trader', '1');
  await press(/^Sign /);
  await screen.findByText('Handwritten Signature');
  await press('Sign Now');
  await draw({ round: 0, picture: PICTURE });
  await press('Clear Signature');
  await draw({ round: 1, picture: '', isLast: true });
  screen.getByText('Sign Now');
});

test('a pad that the phone has ended begins without the drawing, and hears the next one', async () => {
  await openAs('trader', '1');
  await press(/^Sign /);
  await screen.findByText('Handwritten Signature');
  await press('Sign Now');
  await draw({ round: 0, picture: PICTURE });
  act(() => pad.onRestart?.());
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await waitFor(() => screen.getByText('Sign Now'));

  await press('Sign Now');
  await press('Clear Signature');
  act(() => pad.onRestart?.());
  await draw({ round: 0, picture: PICTURE, isLast: true });
  expect(screen.queryByText('Sign Now')).toBeNull();
});
