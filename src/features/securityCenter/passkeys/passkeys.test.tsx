/*
 * Runs the passkey screen against the sandbox server, with the device's passkey functions mocked.
 * `beforeEach` signs the newcomer in and lets them pass the verification; a test then sets the
 * list's reply through `listHolds`, opens the screen and presses its buttons. What the list
 * answers has to be set before the step that loads it. Results are read from the screen, from the
 * collected toasts and from spies on the sandbox's broker.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import * as platform from '@/platform/passkeys';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { letPass, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import AccessKeyScreen from './AccessKeyScreen';

jest.mock('@/platform/passkeys');
const { isPasskeySupported, isSupportedOS, registerPasskey } = jest.mocked(platform);

const LIST = '/api/third/credential_list';
/**
 * The two records differ on purpose: flags as text or as numbers, the other brand, and a different
 * one of the two times left out.
 */
const HOME = { id: 7, name: 'Home', is_cloud: '1', brand: '1', create_time: 1_700_000_000 };
const WORK = { id: 8, name: 'Work', is_cloud: 0, brand: 2, last_time: 1_700_000_000 };

/**
 * A later call replaces the reply for the loads that follow, which is how a test changes the list
 * while the screen is open.
 */
const listHolds = (...data: object[]) => sandbox.faults.set(LIST, { reply: { code: 200, data } });

runSandbox('perTest');
beforeEach(async () => {
  jest.clearAllMocks();
  isPasskeySupported.mockResolvedValue(true);
  isSupportedOS.mockReturnValue(true);
  // Adding, resetting and deleting all verify under this one scene.
  letPass(await signIn('newcomer'), 'add_credential');
});

const open = () => openScreens({ accesskey: AccessKeyScreen });

test('passkeys tell what they are, and a list that failed is not taken for an empty one', async () => {
  sandbox.faults.set(LIST, { reply: { code: 500, message: 'Down' } });
  open();
  await screen.findByText('Retry');
  listHolds(HOME, WORK);
  await press('Retry');
  await screen.findByText('Home');
  // HOME, with '1' and '1', gives Cross-device and Apple Passkey; WORK, with 0 and 2, gives Local
  // device and Google Passkey.
  expect(screen.getAllByText(/Passkey$|device$/).map(({ props }) => props.children)).toEqual(
    expect.arrayContaining(['Cross-device', 'Apple Passkey', 'Local device', 'Google Passkey']),
  );
  // Neither has both of its times.
  expect(screen.getAllByText('-')).toHaveLength(2);
});

test('a passkey is still being made after its sheet has closed, and closes none that was opened since', async () => {
  listHolds();
  // Replaced by the promise's `resolve` below, so the registration hangs until the test answers
  // it.
  let answer = (_: platform.NewPasskey) => {};
  registerPasskey.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  sandbox.faults.set('/api/third/get_credential_code', { reply: { code: 200, data: {} } });
  sandbox.faults.set('/api/third/add_credential', { reply: { code: 200 } });
  open();
  await press('Add Passkey');
  await press('Add Now');
  await waitFor(() => expect(registerPasskey).toHaveBeenCalledTimes(1));
  // The sheet has gone although the registration has no answer yet.
  await waitFor(() => expect(screen.queryByText('Please add your passkey')).toBeNull());

  await press('Add Passkey');
  // The flag lives in the screen's hook, so the sheet opened anew still knows of the running
  // registration.
  expect(await screen.findByRole('button', { name: 'Registering...' })).toBeDisabled();
  // Set before the answer, because success reloads the list at once.
  listHolds(HOME);
  await act(async () =>
    answer({ id: 'id', response: { clientDataJSON: 'data', attestationObject: 'object' } }),
  );
  await waitFor(() => expect(toasts).toEqual(['Added successfully']));
  // Finding the button again shows that the second sheet stayed open and that the registration is
  // over.
  await screen.findByRole('button', { name: 'Add Now' });
  // The open sheet may hide the list behind it from queries.
  await screen.findByText('Home', { includeHiddenElements: true });
});

test('a device without passkeys is told so before any verification', async () => {
  listHolds(HOME);
  isSupportedOS.mockReturnValue(false);
  open();
  // `resetPasskey` asks `hasPasskeys` first and returns before the verification is shown.
  await press('Reset Passkey');
  await waitFor(() => expect(toasts).toEqual(['Your OS version is too low']));
  expect(registerPasskey).not.toHaveBeenCalled();
});

test('the passkey that was pressed is deleted, whatever the list holds by then', async () => {
  const remove = jest.spyOn(sandbox.broker.passkeys, 'remove').mockReturnValue();
  listHolds(HOME, WORK);
  open();
  // Index 1 is the second card, WORK.
  await press('Delete', 1);
  await screen.findByText('Confirm Delete');
  await press('Cancel');
  expect(screen.queryByText('Confirm Delete')).toBeNull();

  await press('Delete', 1);
  // The order is swapped between press and confirmation: a deletion by position would now hit
  // HOME, one by record still hits WORK.
  listHolds(WORK, HOME);
  await press('Confirm');
  await waitFor(() => expect(toasts).toEqual(['Delete successful']));
  expect(remove.mock.calls).toEqual([[expect.anything(), WORK.id]]);

  // The verification is spent.
  await press('Delete');
  await press('Confirm');
  await waitFor(() => expect(toasts).toEqual(['Delete successful', 'Please verify first']));
  // The dialog closes after a refusal as well, since the deletion is cleared on either outcome.
  await waitFor(() => expect(screen.queryByText('Confirm Delete')).toBeNull());
});

test('a name is asked for, and a refused one stays in its sheet', async () => {
  const rename = jest.spyOn(sandbox.broker.passkeys, 'rename').mockReturnValue();
  listHolds(HOME, WORK);
  open();
  await press('Rename', 1);
  await press('Save');
  await screen.findByText('Please enter passkey name');
  // One character more than the form's limit of 30. The name is refused, and the spy below records
  // 'Office' alone.
  fireEvent.changeText(screen.getByLabelText('Passkey Name'), 'x'.repeat(31));
  await press('Save');
  await waitFor(() => expect(toasts).toEqual(['This name is not allowed']));
  fireEvent.changeText(screen.getByLabelText('Passkey Name'), 'Office');
  await press('Save');
  await waitFor(() => expect(toasts.at(-1)).toBe('Saved'));
  expect(rename.mock.calls).toEqual([[expect.anything(), WORK.id, 'Office']]);
  await waitFor(() => expect(screen.queryByLabelText('Passkey Name')).toBeNull());
});
