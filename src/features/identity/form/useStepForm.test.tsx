import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useImperativeHandle } from 'react';

import { getSignImage, type KycField, type KycStepForm } from '@/core/api/identityApi';
import { tellRefusal } from '@/core/http/client';
import { changeLanguage } from '@/core/i18n';
import { uploadFile, type UploadReply } from '@/core/upload/uploadFile';
import { pickPicture } from '@/platform/filePicker';
import { setToken } from '@/store/session';
import { memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { draftOf } from './drafts';
import { StepForm } from './StepForm';
import { useStepForm, type StepFormState } from './useStepForm';

jest.mock('@/platform/filePicker');
jest.mock('@/core/upload/uploadFile');
jest.mock('@/platform/imageResize', () => ({
  encodeJpeg: async (uri: string) => ({ uri, width: 10, size: 10 }),
}));

const PICTURE = 'https://files.example/a.jpg';

const field = (title: string, name: string, type = 'text'): KycField => ({
  title,
  field: name,
  type,
  required: '0',
});
const step = (id: number, kyc_content = {}): KycStepForm => ({
  id,
  detail: [
    {
      child: [
        field('City', 'city'),
        field('First name', 'first_name'),
        field('Nationality', 'country', 'country'),
        field('Share', 'share', 'percent'),
        field('Passport', 'front_img', 'image'),
      ],
    },
  ],
  mydetail: { kyc_status: 0, kyc_content },
});

const handle = createRef<StepFormState>();
type Given = Parameters<typeof useStepForm>[0];
function Probe(given: Given) {
  const form = useStepForm(given);
  useImperativeHandle(handle, () => form);
  return <StepForm form={form} />;
}
function open(given: Partial<Given> = {}) {
  const first = { steps: [step(1), step(2)], index: 0 };
  const view = render(<Probe {...first} {...given} />, { wrapper: TestRoot });
  return (next: Partial<Given>) =>
    act(async () => view.rerender(<Probe {...first} {...given} {...next} />));
}
/** What the first values are taken from besides the steps. */
const settle = async () => {
  expect(await screen.findByDisplayValue('Tara')).toBeOnTheScreen();
  expect(await screen.findByText('United Kingdom')).toBeOnTheScreen();
};
const city = () => screen.getByLabelText('City');
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
/** Chooses a picture, whose upload ends when the test says so. */
async function startUpload() {
  let settle = { resolve: (_: UploadReply) => {}, reject: (_: unknown) => {} };
  jest
    .mocked(uploadFile)
    .mockReturnValueOnce(new Promise((resolve, reject) => (settle = { resolve, reject })));
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: /Upload Image/ })));
  return {
    succeed: () => settle.resolve({ code: 200, message: '', data: { file_path: PICTURE } }),
    fail: () => settle.reject({ code: 400, message: 'Unreadable' }),
  };
}
/** Presses the button, and does the rest while the form makes itself ready. */
const submit = (meanwhile?: () => void) =>
  act(async () => {
    const body = handle.current?.prepare();
    meanwhile?.();
    return body;
  });

runSandbox('perFile');
beforeAll(async () => {
  await changeLanguage('en');
  await setToken(sandbox.broker.signIn(memberOf('trader')));
  jest.mocked(pickPicture).mockResolvedValue({ uri: 'file:///a.jpg', name: 'a.jpg', size: 10 });
});

afterEach(() => {
  for (const id of [1, 2, 4, 5]) draftOf(id).discard();
});

test('what was typed stays when the member’s record and the countries come late', async () => {
  open();
  type('City', 'Valletta');
  expect(screen.getByLabelText('First name')).toHaveProp('value', '');
  await settle();
  expect(city()).toHaveProp('value', 'Valletta');
});

test('what was typed outlives a load, a look at another step and the form itself', async () => {
  const update = open();
  await settle();
  type('City', 'Valletta');
  await update({ steps: [step(1, { city: 'Rome' }), step(2)] });
  expect(city()).toHaveProp('value', 'Valletta');
  await update({ index: 1 });
  expect(city()).toHaveProp('value', '');
  screen.unmount();

  open({ steps: [step(1, { city: 'Rome' })] });
  expect(city()).toHaveProp('value', 'Valletta');
  act(() => handle.current?.discard());
  expect(city()).toHaveProp('value', 'Rome');
});

test('a line takes what phones’ keyboards write and documents print', async () => {
  const child = [
    field('Document', 'idno'),
    field('Office phone', 'office_phone', 'phone'),
    field('E-mail', 'email'),
    field('Last name', 'last_name'),
  ];
  open({ steps: [{ id: 1, detail: [{ child }] }] });
  type('Document', 'A123456(7)');
  type('Office phone', '०२० ७९४६ ०९५८');
  type('E-mail', 'ann@example.com ');
  type('Last name', 'van ‘t Hof');
  expect(await submit()).toMatchObject({
    idno: 'A1234567',
    office_phone: '020 7946 0958',
    email: 'ann@example.com',
    last_name: 'van ‘t Hof',
  });
});

test('what was typed ends with the login', async () => {
  open();
  await settle();
  type('City', 'Valletta');
  screen.unmount();
  for (const member of ['newcomer', 'trader'] as const) {
    await signIn(member);
    open();
    expect(city()).toHaveProp('value', '');
    screen.unmount();
  }
});

test('the submission cleans the share in focus, and is locked while it waits for pictures', async () => {
  open();
  await settle();
  type('Share', '150');
  const upload = await startUpload();
  let body: ReturnType<StepFormState['prepare']> | undefined;
  await act(async () => void (body = handle.current?.prepare()));
  expect(screen.queryByLabelText('City')).toBeNull();
  await act(async () => upload.succeed());
  expect(await body).toMatchObject({ id: 1, share: 100, city: '', front_img: PICTURE });
  expect(city()).toBeOnTheScreen();
});

test('nothing is sent without a picture that failed, until it is given up', async () => {
  const update = open();
  await settle();
  const upload = await startUpload();
  expect(await submit(upload.fail)).toBeUndefined();
  await update({ index: 1 });
  expect(screen.queryByText('Unreadable')).toBeNull();
  await update({ index: 0 });
  screen.getByText('Unreadable');
  expect(await submit()).toBeUndefined();
  screen.getByText('Upload failed');
  fireEvent.press(screen.getByRole('button', { name: 'Remove a.jpg' }));
  expect(await submit()).toMatchObject({ front_img: '' });
});

test('a picture that arrives after its step was left is there on the return', async () => {
  const update = open();
  await settle();
  const upload = await startUpload();
  await update({ index: 1 });
  expect(await submit(upload.succeed)).toMatchObject({ id: 2, front_img: '' });
  await update({ index: 0 });
  expect(await submit()).toMatchObject({ id: 1, front_img: PICTURE });
});

test('a submission that waits for a picture ends when its step is left, also on a return', async () => {
  const update = open();
  await settle();
  const upload = await startUpload();
  let body: ReturnType<StepFormState['prepare']> | undefined;
  act(() => void (body = handle.current?.prepare()));
  await update({ index: 1 });
  await update({ index: 0 });
  await act(async () => upload.succeed());
  expect(await body).toBeUndefined();
});

test('a shareholder’s number without a dial code gets that of their country', async () => {
  const person = [field('Country', 'country', 'country'), field('Phone', 'phone', 'phone')];
  const shareholder = [{ country: 'Spain', phone: '600123453' }];
  const company: KycStepForm = {
    id: 5,
    detail: [
      { type_desc: 'legal_person', child: person },
      { child: [field('Shareholders', 'shareholder', 'stockholder')] },
    ],
    mydetail: { kyc_status: -1, kyc_content: { shareholder } },
  };
  open({ steps: [company] });
  await screen.findByRole('button', { name: /Spain \+34$/ });
  expect(await submit()).toMatchObject({
    shareholder: [{ country: 'Spain', phone: '+34 600123453' }],
  });
});

test('whoever has signed nothing yet reads no fault over their agreements', async () => {
  const reply = { code: 400, message: 'No signature' };
  sandbox.faults.set('/api/agreement/get_sign_image', { reply });
  await getSignImage().catch(tellRefusal);
  expect(toasts).toEqual([]);
});

test('agreements are confirmed at once, or none of them', async () => {
  const terms = (name: string, extra?: string): KycField => ({
    title: name,
    field: name,
    type: 'agrement',
    required: '1',
    extra,
  });
  const child = [terms('client', 'https://files.example/client.pdf'), terms('risk')];
  const reply = { code: 200, data: { image: PICTURE } };
  sandbox.faults.set('/api/agreement/get_sign_image', { reply });
  const update = open({ steps: [{ id: 4, form_type: 4, detail: [{ child }] }] });
  await screen.findByLabelText('Signature');
  expect(handle.current?.isAgreed).toBe(false);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(handle.current?.isAgreed).toBe(true);
  expect(await submit()).toMatchObject({ client: 'https://files.example/client.pdf', risk: '' });
  fireEvent.press(screen.getByRole('checkbox'));
  expect(handle.current?.isAgreed).toBe(false);
  expect(await submit()).toMatchObject({ client: '', risk: '' });

  // Another document has taken the place of the first.
  fireEvent.press(screen.getByRole('checkbox'));
  const child2 = [terms('client', 'https://files.example/client-2.pdf'), terms('risk')];
  await update({ steps: [{ id: 4, form_type: 4, detail: [{ child: child2 }] }] });
  expect(handle.current?.isAgreed).toBe(false);

  // Where nothing can be ticked, nothing waits for it.
  await update({ steps: [{ id: 2, form_type: 1, detail: [{ child }] }] });
  expect(handle.current?.isAgreed).toBe(true);
});
