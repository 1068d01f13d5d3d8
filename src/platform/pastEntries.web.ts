const KEY = 'historyAge';

// Outlives a reload, as the entries do.
let age = Number(sessionStorage.getItem(KEY));

for (const method of ['pushState', 'replaceState'] as const) {
  const write = history[method].bind(history);
  history[method] = (state: object | null, ...rest) => write({ ...state, age }, ...rest);
}

/** Without its address an entry opens the start, whatever it showed. */
function emptyOldEntry(): void {
  const entry = history.state as { age?: number } | null;
  if (entry && entry.age !== age) history.replaceState(entry, '', '/');
}

emptyOldEntry();
// Before the navigation reads the address.
addEventListener('popstate', emptyOldEntry, true);

/** Has the browser's own entries that are older lead to the start; nobody can remove them. */
export function closePastEntries(): void {
  age += 1;
  sessionStorage.setItem(KEY, String(age));
}
