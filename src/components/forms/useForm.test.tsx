import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { Pressable, Text } from 'react-native';

import { post } from '@/core/http/client';
import { changeLanguage } from '@/core/i18n';
import { runSandbox, sandbox, toasts } from '@/testing/sandbox';

import { TextField } from './Field';
import { useForm } from './useForm';

interface Question {
  key: string;
  title: string;
}

/** A form whose fields the server names. */
const QUESTIONS: Question[] = [
  { key: 'bank.name', title: 'Bank' },
  { key: 'bank', title: 'Country' },
];

const submit = jest.fn<Promise<string>, [Record<string, string>]>();
const onDone = jest.fn();

function Questions() {
  const form = useForm({
    initial: Object.fromEntries(QUESTIONS.map(({ key }) => [key, ''])),
    check: (values) =>
      Object.fromEntries(
        QUESTIONS.map(({ key, title }) => [key, values[key] ? undefined : `${title}?`]),
      ),
    submit,
    onDone,
  });
  return (
    <>
      {QUESTIONS.map(({ key, title }) => (
        <TextField key={key} title={title} {...form.field(key)} onSubmitEditing={form.submit} />
      ))}
      <Pressable onPress={form.submit}>
        <Text>{form.isBusy ? 'Sending' : 'Send'}</Text>
      </Pressable>
    </>
  );
}

/** A screen that another one can cover. */
function createScreen() {
  const listeners = new Set<() => void>();
  let isFocused = true;
  const navigation = {
    isFocused: () => isFocused,
    addListener(_: string, listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  return {
    view: (
      <NavigationContext value={navigation as never}>
        <Questions />
      </NavigationContext>
    ),
    setFocused: (next: boolean) =>
      act(() => {
        isFocused = next;
        listeners.forEach((listener) => listener());
      }),
  };
}

/** Leaves the submission on its way until the test settles it. */
function hold() {
  let resolve = (_: string) => {};
  submit.mockReturnValueOnce(new Promise((settle) => (resolve = settle)));
  return { succeed: () => act(async () => resolve('saved')) };
}

const fill = () =>
  QUESTIONS.forEach(({ title }) => fireEvent.changeText(screen.getByLabelText(title), title));
const press = () => fireEvent.press(screen.getByText(/Send/));

runSandbox('perFile');
beforeAll(() => changeLanguage('en'));
beforeEach(() => jest.clearAllMocks());

test('fields that the server names keep their names, and their messages until they are used', () => {
  render(<Questions />);
  press();
  expect(submit).not.toHaveBeenCalled();
  fireEvent.changeText(screen.getByLabelText('Bank'), 'Bank');
  expect(screen.queryByText('Bank?')).toBeNull();
  expect(screen.getByText('Country?')).toBeOnTheScreen();

  hold();
  // The keyboard can send the form in the moment of the last letter.
  act(() => {
    fireEvent.changeText(screen.getByLabelText('Country'), 'Malta');
    fireEvent(screen.getByLabelText('Country'), 'submitEditing');
  });
  expect(submit).toHaveBeenCalledWith({ 'bank.name': 'Bank', bank: 'Malta' });
});

test('one submission runs at a time', async () => {
  render(<Questions />);
  fill();
  const first = hold();
  act(() => {
    press();
    press();
  });
  press();
  expect(submit).toHaveBeenCalledTimes(1);
  await first.succeed();
  expect(onDone).toHaveBeenCalledWith('saved');
  hold();
  press();
  expect(submit).toHaveBeenCalledTimes(2);
});

test('a success closes nothing that came after the form', async () => {
  const { view, setFocused } = createScreen();
  const { unmount } = render(view);
  fill();
  const covered = hold();
  press();
  setFocused(false);
  await covered.succeed();
  expect(onDone).not.toHaveBeenCalled();
  press();
  expect(submit).toHaveBeenCalledTimes(1);
  setFocused(true);
  expect(onDone).toHaveBeenCalledTimes(1);

  const late = hold();
  press();
  unmount();
  await late.succeed();
  expect(onDone).toHaveBeenCalledTimes(1);
});

test('a field shows the newest initial value until it is changed, and a form that was refused stays', async () => {
  const refuse = jest.fn(async () => false as const);
  const { result, rerender } = renderHook(
    ({ rebate, isResting }: { rebate: string; isResting?: boolean }) =>
      useForm({ initial: { rebate, note: '' }, isResting, submit: refuse, onDone }),
    { initialProps: { rebate: '0.5', isResting: true } },
  );
  act(() => result.current.set({ note: 'x' }));
  act(() => result.current.submit());
  expect(refuse).not.toHaveBeenCalled();
  rerender({ rebate: '0.9' });
  expect(result.current.values).toEqual({ rebate: '0.9', note: 'x' });
  act(() => result.current.set({ rebate: '1' }));
  rerender({ rebate: '0.7' });
  await act(async () => result.current.submit());
  expect(refuse).toHaveBeenCalledWith({ rebate: '1', note: 'x' });
  expect(result.current.isBusy).toBe(false);
  expect(onDone).not.toHaveBeenCalled();
});

test('a refusal that the request layer leaves to the form is told, and the form can be sent again', async () => {
  sandbox.faults.set('/api/pub/reg', { reply: { code: 403, message: 'Not now' } });
  submit.mockImplementationOnce(async () => (await post('/api/pub/reg')).message);
  render(<Questions />);
  fill();
  press();
  await waitFor(() => expect(toasts).toEqual(['Not now']));
  expect(onDone).not.toHaveBeenCalled();
  hold();
  press();
  expect(submit).toHaveBeenCalledTimes(2);
});
