const kept = new Map<string, string>();
const secrets = new Map<string, string>();

/** What an earlier version of the app has left, which kept the login in the plain store, too. */
export function fillStorage(entries: Record<string, string>): void {
  for (const [key, value] of Object.entries(entries)) kept.set(key, value);
}

type Callback = (failure: null, result?: unknown) => void;

/** Phones call back after the call, never within it. */
const answer = (callback: Callback | undefined, result?: unknown) =>
  void Promise.resolve().then(() => callback?.(null, result));

export const RNCAsyncStorage = {
  multiGet(keys: string[], callback: Callback) {
    const pairs = keys.map((key) => [key, kept.get(key) ?? null]);
    answer(callback, pairs);
  },
  multiSet(pairs: [string, string][], callback: Callback) {
    for (const [key, value] of pairs) {
      if (typeof value !== 'string') throw new TypeError(`${key} is stored as ${typeof value}`);
      kept.set(key, value);
    }
    answer(callback);
  },
  multiRemove(keys: string[], callback: Callback) {
    for (const key of keys) kept.delete(key);
    answer(callback);
  },
};

export const ExpoSecureStore = {
  getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
  setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
  deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
};
