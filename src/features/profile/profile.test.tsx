/*
 * Runs the personal data page and the bio editor against a sandbox broker, besides checking two
 * pure functions on their own. open() signs a new member in and mounts the screens; the tests then
 * press and type as a member would. Faults set on a path drop, refuse or hold its requests, and
 * the results are read from the screen, the toasts and the broker's own member.
 */
import {
  act,
  fireEvent,
  screen,
  waitFor,
  waitForElementToBeRemoved,
} from '@testing-library/react-native';

import { pictureGap } from '@/components/forms/pictureGap';
import { appEvents } from '@/core/events';
import { containerRef } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import EditPersonalBioScreen from './EditPersonalBioScreen';
import { getPersonalDataReviewNotice } from './personalDataReviewNotice';
import PersonalDataScreen from './PersonalDataScreen';

runSandbox('perFile');
beforeAll(() => sandbox.book.hold());

/** Opens the personal data of a new member. */
async function open(details: object = {}) {
  // The sandbox is shared by the tests of this file, so a random address keeps their members
  // apart.
  const member = sandbox.broker.addMember(`member${Math.random()}@demo.example`, details);
  await signIn(member);
  openScreens({
    personalData: PersonalDataScreen,
    editPersonalBio: EditPersonalBioScreen,
    settings: null,
  });
  return member;
}

/**
 * Expects the title to be on screen when it is called, since the wait fails if there is nothing to
 * remove.
 */
const gone = (title: string) => waitForElementToBeRemoved(() => screen.queryByText(title));
const button = (name: string) => screen.getByRole('button', { name });
const route = () => containerRef.getCurrentRoute()?.name;

// The '3' is a string on purpose, since the status is converted before it is compared. Status 2
// gives no notice at all, so all three values are undefined.
test.each([
  [1, 'warning', undefined, false],
  ['3', 'error', { reason: '' }, true],
  [2, undefined, undefined, undefined],
])('a bio with review status %p', (individual_resume_audit_status, type, infoOptions, canEdit) => {
  const notice = getPersonalDataReviewNotice({ id: 1, individual_resume_audit_status });
  expect([notice?.type, notice?.infoOptions, notice?.canEditBio]).toEqual([
    type,
    infoOptions,
    canEdit,
  ]);
});

// Five pictures have four gaps: 4 × 21.75 = 87, and 327 − 87 = 240 leaves 48 for each picture.
// Where no second one fits, the gap is the least one, 12.
test.each([
  ['five in a row that ends with the last', 327, 21.75],
  ['one where no more fit', 36, 12],
  ['all before the room is known', 0, 12],
])('avatars: %s', (_, width, gap) => {
  expect(pictureGap(width)).toBe(gap);
});

// While the member's record cannot be loaded, the page must offer a retry and not judge a status
// that it does not have.
test('nobody is called abnormal before they are known', async () => {
  sandbox.faults.set('/api/member/info', { drop: true });
  await open({ kyc_status: 9 });
  const retry = await screen.findByText('Retry');
  expect(screen.queryByText('Abnormal')).toBeNull();
  sandbox.faults.clear();
  fireEvent.press(retry);
  await screen.findByText('Normal');
});

test('a nickname is needed; once saved it has succeeded, though the reload fails', async () => {
  // "Ann " takes 4 units, the emoji 2 and the n's 13, which makes 19. The next character needs 2
  // and would reach 21, past the 20 that the row shows. The whole name has 31, so the sheet shows
  // it uncut.
  const member = await open({ nickname: `Ann 🙂${'n'.repeat(13)}𠮷 the first` });
  // The row ends before a character that does not fit.
  fireEvent.press(screen.getByText(`Ann 🙂${'n'.repeat(13)}`));
  const input = await screen.findByLabelText('Nickname');
  expect(input).toHaveDisplayValue(member.nickname!);
  // Leaving the field takes the emoji away but keeps 𠮷, which is just as long: the filter goes by
  // the kind of character, not by its size.
  fireEvent(input, 'blur');
  expect(input).toHaveDisplayValue(`Ann ${'n'.repeat(13)}𠮷 the first`);

  fireEvent.changeText(input, '');
  fireEvent.press(button('Confirm'));
  await screen.findByText('Please enter a nickname');
  fireEvent(input, 'focus');
  expect(screen.queryByText('Please enter a nickname')).toBeNull();

  // Only the reload of the member fails from here on. The save itself goes through, so the sheet
  // has to close and the single toast has to be the good one.
  sandbox.faults.set('/api/member/info', { drop: true });
  fireEvent.changeText(input, 'Ann😀');
  await waitFor(() => expect(button('Confirm')).toBeEnabled());
  fireEvent.press(button('Confirm'));
  await gone('Change Nickname');
  expect(member.nickname).toBe('Ann');
  expect(toasts).toEqual(['Updated successfully']);
});

test('pictures that could not be loaded are asked for again; a refused one stays chosen', async () => {
  // Dropped just once, so that the press on Retry finds the list.
  sandbox.faults.set('/api/member/avatar_list', { drop: true, times: 1 });
  const member = await open();
  fireEvent.press(screen.getByText('Change'));
  fireEvent.press(await screen.findByText('Retry'));
  fireEvent.press(await screen.findByRole('radio', { name: '2 / 12' }));
  // One refusal, then the same choice is confirmed again without being picked anew.
  sandbox.faults.set('/api/member/update_avatar', { reply: { code: 1, message: 'No' }, times: 1 });
  fireEvent.press(button('Confirm'));
  await waitFor(() => expect(toasts.at(-1)).toBe('No'));
  await waitFor(() => expect(button('Confirm')).toBeEnabled());
  expect(screen.getByRole('radio', { name: '2 / 12' })).toBeChecked();
  fireEvent.press(button('Confirm'));
  await gone('Change Avatar');
  expect(member.avatar).toMatch(/=2$/);
});

async function write(bio: string) {
  await act(async () => containerRef.navigate('editPersonalBio'));
  fireEvent.changeText(screen.getByLabelText('Bio'), bio);
  fireEvent.press(button('Submit for review'));
}

test('a bio stays in its field when it is refused, and is saved late without leaving another screen', async () => {
  const member = await open({ remark: 'Old' });
  sandbox.faults.set('/api/member/update_remark', { reply: { code: 1, message: 'No' }, times: 1 });
  // The thumb carries a skin tone as a second code point; both have to go, or a stray mark would
  // stay behind "New".
  await write('New👍🏽');
  await waitFor(() => expect(toasts).toEqual(['No']));
  expect(screen.getByLabelText('Bio')).toHaveDisplayValue('New');

  // The request is held after it has arrived, which gives the member time to move on to another
  // screen while the save is still under way.
  const saving = sandbox.faults.hold('/api/member/update_remark');
  await waitFor(() => expect(button('Submit for review')).toBeEnabled());
  fireEvent.press(button('Submit for review'));
  await saving.arrived;
  await act(async () => containerRef.navigate('settings'));
  saving.release();
  await waitFor(() => expect(toasts.at(-1)).toBe('Updated successfully'));
  // The late save must not go back from here, because the editor is no longer the screen in front.
  expect(route()).toBe('settings');

  // Coming back to the editor drops the draft, so the published bio shows again. The new one waits
  // for its review, which also disables the button.
  await act(async () => containerRef.goBack());
  expect(screen.getByLabelText('Bio')).toHaveDisplayValue('Old');
  expect(button('Submit for review')).toBeDisabled();
  expect(member).toMatchObject({ remark: 'Old', individual_resume_audit_status: 1 });
});

test('who follows the security reminder leaves the sheets and the editor behind', async () => {
  await open();
  fireEvent.press(screen.getByText('Change'));
  await screen.findByText('Change Avatar');
  // Nothing but the event closes the sheet here. The second one, sent with the editor in front,
  // has to lead back to the data page.
  await act(async () => void appEvents.emit('SECURITY_ALERT_CLOSE'));
  expect(screen.queryByText('Change Avatar')).toBeNull();
  await act(async () => containerRef.navigate('editPersonalBio'));
  await act(async () => void appEvents.emit('SECURITY_ALERT_CLOSE'));
  expect(route()).toBe('personalData');
});

test('too many submissions have to wait', async () => {
  await open();
  // The hint turns these seconds into words: 3600 into 1 hour, and 90 into 1 minute 30 second.
  const data = { left_time: 90, limit_window_time: 3600, max_submissions: 3 };
  sandbox.faults.set('/api/security/check_content', { reply: { code: 10010, data } });
  await write('New');
  await screen.findByText(/limit of 3 submissions within 1 hour\. .* 1 minute 30 second/);
  expect(button('Submit for review')).toBeDisabled();
});
