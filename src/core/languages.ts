/** The app's own language codes with their names. The order decides the match at the first start. */
export const LANGUAGE_NAMES: Record<string, string> = {
  en: 'English',
  zhCn: '简体中文',
  zhTw: '繁體中文',
  india: 'हिन्दी',
  ar: 'العربية',
  de: 'Deutsch',
  es: 'Español',
  fr: 'Français',
  kr: '한국어',
  th: 'ไทย',
  vn: 'Tiếng Việt',
  ru: 'Русский',
  my: 'Bahasa Melayu',
  pt: 'Português (Portugal)',
  tr: 'Türkçe',
  fa: 'فارسی',
  id: 'Bahasa Indonesia',
  mm: 'မြန်မာဘာသာ',
  ug: 'ئۇيغۇر تىلى',
  ph: 'Filipino',
  jp: '日本語',
  la: 'Lingua Latina',
};

/** The locale tags that date widgets know, by app language. */
export const LOCALES_MAPS: Record<string, string | undefined> = { en: 'en', zhCn: 'zh-CN' };

/** The first code that contains the phone's code, or is contained in it; English without one. */
export function matchDeviceLanguage(deviceCode: string | null): string {
  const code = deviceCode || 'en';
  return (
    Object.keys(LANGUAGE_NAMES).find((own) => code.includes(own) || own.includes(code)) ?? 'en'
  );
}

/** The app's own codes by their letters alone. "zh" has texts and no name. */
const OWN_CODES = new Map(
  ['zh', ...Object.keys(LANGUAGE_NAMES)].map((own) => [own.toLowerCase(), own]),
);

/** The app's language that a code means, such as "pt-BR"; undefined for any other text that a link may name. */
export function knownLanguage(code: string): string | undefined {
  const parts = code.toLowerCase().split(/[-_]/);
  return OWN_CODES.get(parts.join('')) ?? OWN_CODES.get(parts[0]!);
}
