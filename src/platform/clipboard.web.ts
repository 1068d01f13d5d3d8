/** Asking without permission would open a prompt, and a refusal has a meaning of its own: so "" until it is granted. */
export async function readClipboard(): Promise<string> {
  if (!navigator.clipboard || !navigator.permissions) return '';
  const permission = await navigator.permissions
    .query({ name: 'clipboard-read' as PermissionName })
    .catch(() => null);
  return permission?.state === 'granted' ? navigator.clipboard.readText() : '';
}

export const writeClipboard = (text: string): Promise<void> => navigator.clipboard.writeText(text);
