export interface KeyValueStore {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  getItems(keys: readonly string[]): Promise<(string | null)[]>;
  setItems(entries: Record<string, string>): Promise<void>;
  removeItems(keys: readonly string[]): Promise<void>;
}
