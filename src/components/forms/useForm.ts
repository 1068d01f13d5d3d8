import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { useLatest } from '@/core/hooks/useLatest';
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
  /** What stands in the fields that the member has not changed, also when it becomes another one. */
  initial: Values;
  /** What is wrong with the fields. Nothing is sent until nothing is. */
  check?: (values: Values) => FieldErrors<Name<Values>>;
  /** `false` means that it was not done, which the member has been told: the form stays. */
  submit: (values: Values) => Promise<Result | false>;
  /** Nothing can be sent, such as while another form changes the same record. */
  isResting?: boolean;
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
  isResting = false,
  onDone,
  onMissed,
  onFailure = tellRefusal,
}: FormOptions<Values, Result>) {
  const [changed, setChanged, newest] = useSyncedState<Partial<Values>>({});
  const values = { ...initial, ...changed };
  const latest = useLatest({ initial, isResting });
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
    setChanged((changed) => ({ ...changed, ...part }));
    clear(Object.keys(part) as Name<Values>[]);
  }

  async function send(): Promise<void> {
    if (isBusyNow.current || latest.current.isResting) return;
    // A field can submit in the same moment as it changes.
    const values = { ...latest.current.initial, ...newest.current };
    if (!showAll(check?.(values) ?? {})) return;
    setBusy(true);
    const login = getLogin();
    try {
      const result = await submit(values);
      if (result === false) setBusy(false);
      else if (!hasGone.current) setAnswer({ result });
      else if (getLogin() === login) onMissed?.(result);
    } catch (failure) {
      setBusy(false);
      onFailure(failure);
    }
  }

  return {
    values,
    errors,
    /** Nothing can be sent now. */
    isBusy: isBusy || isResting,
    /** These very values are on their way, and are not to change. */
    isSending: isBusy,
    /** Changes some values, and takes the messages of their fields away. */
    set,
    /** Starts over, with these values if there are any. */
    reset(values: Partial<Values> = {}): void {
      setChanged(values);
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
