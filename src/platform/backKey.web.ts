const handlers: (() => boolean)[] = [];

function onKeyDown(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing) return;
  if ([...handlers].reverse().some((handler) => handler())) event.preventDefault();
}

/** Escape serves as the back key. Heard on its way down, since text fields stop it on its way up. */
export function onBackKey(handler: () => boolean): () => void {
  if (handlers.length === 0) document.addEventListener('keydown', onKeyDown, true);
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
    if (handlers.length === 0) document.removeEventListener('keydown', onKeyDown, true);
  };
}
