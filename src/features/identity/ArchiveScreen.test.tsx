import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serverKycInfo } from '@/core/api/identityApi';
import { containerRef as navigation } from '@/core/navigation/navigationRef';
import { WebView, type WebViewProps } from '@/platform/WebView';
import { clearToken, setToken } from '@/store/session';
import { memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import ArchiveScreen from './ArchiveScreen';
import { draftOf } from './form/drafts';

jest.mock('@/platform/WebView', () => ({ WebView: jest.fn(() => null) }));

const [PERSONAL, IDENTITY, AGREEMENTS] = [31, 32, 33];
const STEPS = '/api/kyc/myinfo';
const SAVE = '/api/kyc/saveinfo';
const RECORD = '/api/member/info';
const DOCUMENT = {
  card_type: 'Passport',
  idno: 'AB123456',
  idcard_period: '2199-12-31',
  front_img: 'https://files.example/front.png',
};

const Stack = createNativeStackNavigator();
const asked: string[] = [];

const newcomer = () => memberOf('newcomer');
const handIn = (step: number, content = {}) =>
  sandbox.book.submitIdentity(newcomer(), step, content).id;
const button = (name: string | RegExp) => screen.findByRole('button', { name });
const press = async (name: string | RegExp) => fireEvent.press(await button(name));
const tab = (name: RegExp) => screen.getByRole('tab', { name });
const page = () => jest.mocked(WebView).mock.lastCall?.[0] as WebViewProps;
const saves = () => asked.filter((line) => line.endsWith(SAVE));

runSandbox('perTest', (line) => asked.push(line));
beforeEach(async () => {
  asked.length = 0;
  sandbox.market.hold();
  await signIn(newcomer());
});

async function open(sign: string | RegExp) {
  render(
    <NavigationContainer
      ref={navigation}
      initialState={{ index: 1, routes: [{ name: 'home' }, { name: 'archive' }] }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="home">{() => null}</Stack.Screen>
        <Stack.Screen name="archive" component={ArchiveScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: TestRoot },
  );
  await screen.findAllByText(sign);
}

/** Lets the steps be asked for, and keeps what they are now as the answer until it is released. */
async function holdOldSteps() {
  const { data } = await serverKycInfo();
  const held = sandbox.faults.hold(STEPS);
  const { before } = sandbox.faults.take(STEPS)!;
  sandbox.faults.set(STEPS, { before, times: 1, reply: { code: 200, data } });
  return held;
}

test('a submission is sent once, and no older answer undoes it', async () => {
  handIn(PERSONAL);
  sandbox.book.decide(handIn(IDENTITY, DOCUMENT), 'refused', 'The document is blurred.');
  await open('The document is blurred.');
  fireEvent.press(tab(/Manual/));
  fireEvent.changeText(await screen.findByDisplayValue('AB123456'), 'CD654321');
  fireEvent.press(tab(/Third-Party/));
  const old = await holdOldSteps();
  await press('Refresh');
  await old.arrived;
  fireEvent.press(tab(/Manual/));
  sandbox.faults.set(SAVE, { times: 1, reply: { code: 422, message: 'Not today' } });
  await press('Submit');
  await waitFor(() => expect(toasts).toEqual(['Not today']));
  await act(async () => old.release());
  await screen.findByDisplayValue('CD654321');

  const older = await holdOldSteps();
  fireEvent.press(tab(/Third-Party/));
  await press('Refresh');
  await older.arrived;
  fireEvent.press(tab(/Manual/));
  const submit = await button('Submit');
  fireEvent.press(submit);
  fireEvent.press(submit);
  await screen.findByText('Client Agreement');
  expect(toasts).toEqual(['Not today', 'Submitted successfully']);
  expect(saves()).toHaveLength(2);
  await act(async () => older.release());
  tab(/Identity Pending review/);
  screen.getByText('Client Agreement');
});

test('what was typed survives a refusal that comes after leaving, and ends with its acceptance', async () => {
  handIn(PERSONAL);
  sandbox.book.decide(handIn(IDENTITY, DOCUMENT), 'refused', 'The document is blurred.');
  await open('The document is blurred.');
  fireEvent.press(tab(/Manual/));
  fireEvent.changeText(await screen.findByDisplayValue('AB123456'), 'CD654321');
  const { arrived, release } = sandbox.faults.hold(SAVE);
  const { before } = sandbox.faults.take(SAVE)!;
  sandbox.faults.set(SAVE, { before, times: 1, reply: { code: 422, message: 'Not today' } });
  await press('Submit');
  await arrived;
  act(() => navigation.goBack());
  await act(async () => release());
  await waitFor(() => expect(toasts).toEqual(['Not today']));

  act(() => navigation.navigate('archive'));
  fireEvent.press(await screen.findByRole('tab', { name: /Manual/ }));
  await screen.findByDisplayValue('CD654321');
  await press('Submit');
  await screen.findByText('Client Agreement');
  expect(draftOf(IDENTITY).changes.get()).toEqual({});
});

test('the outside page opens once, and closes before the member leaves', async () => {
  handIn(PERSONAL);
  await open('Start Verification');
  await press('Next');
  expect(toasts).toEqual(['Please complete Identity verification before continuing']);

  const start = await button('Start Verification');
  fireEvent.press(start);
  fireEvent.press(start);
  await screen.findByText('Verify your identity');
  expect(asked.filter((line) => line.endsWith('/api/kyc/kyc_link'))).toHaveLength(1);
  expect(page()).toMatchObject({ page: 'identityCheck', source: { uri: expect.any(String) } });

  asked.length = 0;
  act(() => navigation.goBack());
  expect(navigation.getCurrentRoute()?.name).toBe('archive');
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('home'));
  expect(asked).toContain(`POST ${STEPS}`);
});

test('a reply that names a page opens it over the next step', async () => {
  handIn(PERSONAL);
  handIn(IDENTITY);
  await open('Client Agreement');
  fireEvent.press(screen.getByRole('checkbox'));
  const url = 'https://verify.example/1';
  sandbox.faults.set(SAVE, { reply: { code: 200, data: { url } } });
  await press('Submit');
  await screen.findByText('Verify your address');
  expect(page().source).toEqual({ uri: url });
});

test('without an answer there are no steps to fill in, also after a submission', async () => {
  handIn(PERSONAL);
  handIn(IDENTITY);
  sandbox.faults.set(STEPS, { drop: true });
  await open('Retry');
  sandbox.faults.clear();
  await press('Retry');
  fireEvent.press(await screen.findByRole('checkbox'));

  sandbox.faults.set(STEPS, { drop: true });
  await press('Submit');
  await button('Retry');
  expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();
  sandbox.faults.clear();
  await press('Retry');
  await screen.findAllByText('Pending Review');
});

test('a reply without a list leaves the steps as they are', async () => {
  handIn(PERSONAL);
  await open('Start Verification');
  for (const data of [{}, false]) {
    asked.length = 0;
    sandbox.faults.set(STEPS, { reply: { code: 200, data } });
    await press('Refresh');
    await waitFor(() => expect(asked).toContain(`POST ${STEPS}`));
    await act(serverKycInfo); // answered after it
    screen.getByText('Start Verification');
  }
});

test('the steps tell what became of a submission without an answer', async () => {
  handIn(PERSONAL);
  sandbox.book.decide(handIn(IDENTITY, DOCUMENT), 'refused', 'The document is blurred.');
  await open('The document is blurred.');
  fireEvent.press(tab(/Manual/));
  fireEvent.changeText(await screen.findByDisplayValue('AB123456'), 'CD654321');
  sandbox.faults.set(SAVE, { drop: true });
  await press('Submit');
  await waitFor(() => expect(toasts).toEqual([expect.stringContaining('Network error')]));
  await screen.findByDisplayValue('CD654321');

  // It arrives, and for a while nobody can tell.
  const arrive = async () => void handIn(IDENTITY, DOCUMENT);
  sandbox.faults.set(SAVE, { drop: true, before: arrive });
  sandbox.faults.set(STEPS, { drop: true });
  await press('Submit');
  await waitFor(() => expect(toasts).toHaveLength(3));
  sandbox.faults.clear();
  toasts.length = 0;
  await press('Submit');
  await screen.findByText('Client Agreement');
  expect(toasts).toEqual(['This step has been submitted already']);

  fireEvent.press(screen.getByRole('checkbox'));
  sandbox.faults.set(SAVE, { drop: true, before: async () => void handIn(AGREEMENTS) });
  await press('Submit');
  await screen.findAllByText('Pending Review');
  expect(toasts.at(-1)).toBe('Submitted successfully');
});

test('the form waits for the member’s record, with which it would begin anew', async () => {
  await act(async () => {
    await clearToken();
    await setToken(sandbox.broker.signIn(newcomer()));
  });
  asked.length = 0;
  const record = sandbox.faults.hold(RECORD);
  const { before } = sandbox.faults.take(RECORD)!;
  sandbox.faults.set(RECORD, { before });
  const opening = open(/^First name/);
  await record.arrived;
  expect(asked).not.toContain(`POST ${STEPS}`);
  record.release();
  await opening;
});
