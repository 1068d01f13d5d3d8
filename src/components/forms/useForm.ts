import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { tellRefusal } from '@/core/http/client';
import { getLogin } from '@/store/session';

import { useFieldErrors, type FieldError, type FieldErrors } from './useFieldErrors';

/** The fields of a form; a key is one name, whatever dots it holds. */
type Name<Values> = Extract<keyof Values, string>;

/** Those that hold text. */
type TextName<Values> = {
  [Key in Name<Values>]: Values[Key] extends string ? Key : never;
}[Name<Values>];

interface FormOptions<Values, Result> {
  initial: Values;
  /** What is wrong with the fields. Nothing is sent until nothing is. */
  check?: (values: Values) => FieldErrors<Name<Values>>;
  submit: (values: Values) => Promise<Result>;
  /**
   * Closes the form or leads on. It never runs for a form that has gone, and waits for one that
   * another screen covers.
   */
  onDone?: (result: Result) => void;
  /** Stands in for `onDone` when the form has gone, such as with its screen: may tell, but leads nowhere. */
  onMissed?: (result: Result) => void;
  /** Hears why `submit` rejected. Without it the member is told what the request layer left untold. */
  onFailure?: (failure: unknown) => void;
}

/** What stands in a form, what is wrong with it, and its way to the server: one submission at a time. */
export function useForm<Values extends object, Result = unknown>({
  initial,
  check,
  submit,
  onDone,
  onMissed,
  onFailure = tellRefusal,
}: FormOptions<Values, Result>) {
  const [values, setValues, newest] = useSyncedState(initial);
  const [isBusy, setBusy, isBusyNow] = useSyncedState(false);
  const [answer, setAnswer] = useState<{ result: Result }>();
  const { errors, showAll, show, clear } = useFieldErrors<Name<Values>>();

  const isInFront = useScreenFocus();
  const finish = useEffectEvent(({ result }: { result: Result }) => {
    setAnswer(undefined);
    setBusy(false);
    onDone?.(result);
  });
  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- the answer came from outside
    if (answer && isInFront) finish(answer);
  }, [answer, isInFront]);

  const hasGone = useRef(false);
  useEffect(() => {
    hasGone.current = false;
    return () => {
      hasGone.current = true;
    };
  }, []);

  function set(part: Partial<Values>): void {
    setValues((values) => ({ ...values, ...part }));
    clear(Object.keys(part) as Name<Values>[]);
  }

  async function send(): Promise<void> {
    if (isBusyNow.current) return;
    // A field can submit in the same moment as it changes.
    const values = newest.current;
    if (!showAll(check?.(values) ?? {})) return;
    setBusy(true);
    const login = getLogin();
    try {
      const result = await submit(values);
      if (!hasGone.current) setAnswer({ result });
      else if (getLogin() === login) onMissed?.(result);
    } catch (failure) {
      setBusy(false);
      onFailure(failure);
    }
  }

  return {
    values,
    errors,
    isBusy,
    /** Changes some values, and takes the messages of their fields away. */
    set,
    /** Starts over with these values. */
    reset(values: Values = initial): void {
      setValues(values);
      showAll({});
    },
    /** Shows a message under a field; without one the field loses its own. */
    showError: show,
    /** What a text field needs to hold this value. */
    field: (name: TextName<Values>) => ({
      value: (values[name] ?? '') as string,
      error: errors[name] as FieldError | undefined,
      onChangeText: (text: string) => set({ [name]: text } as unknown as Partial<Values>),
      onFocus: () => show(name),
    }),
    /** Sends the form unless it is on its way already, or shows what is wrong with it. */
    submit: (): void => void send(),
  };
}
