// Belongs to the functions for screens (`components/utils`), of which none needs it at present.
/** Chinese, Japanese and Korean names are written without a blank. */
const CJK = /[\u4e00-\u9fff\u3040-\u30ff\uac00-\ud7af]/;

export function smartCombineByName(firstName = '', lastName = ''): string {
  const names = [firstName.trim(), lastName.trim()].filter(Boolean);
  return names.join(names.some((name) => CJK.test(name)) ? '' : ' ');
}

export const formatFullName = (firstName?: string | null, lastName?: string | null): string =>
  smartCombineByName(firstName ?? '', lastName ?? '');
