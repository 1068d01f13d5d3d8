import { i18n } from '../i18n';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const UNITS = ['day', 'hour', 'minute', 'second'] as const;

type Translate = (key: `common:time.${(typeof UNITS)[number]}`) => string;

/** Every unit that is not zero, as in "1 day 1 minute". */
function describeUnits(seconds: number, t: Translate): string {
  const counts = {
    day: Math.floor(seconds / DAY),
    hour: Math.floor((seconds % DAY) / HOUR),
    minute: Math.floor((seconds % HOUR) / MINUTE),
    second: seconds % MINUTE,
  };
  return UNITS.filter((unit) => counts[unit] > 0)
    .map((unit) => `${counts[unit]} ${t(`common:time.${unit}`)}`)
    .join(' ');
}

const noTime = (t: Translate): string => `0 ${t('common:time.second')}`;

export const formatBanTime = (seconds: number): string =>
  describeUnits(Math.floor(seconds), i18n.t) || noTime(i18n.t);

export function getRemainingTime(seconds: number | null | undefined, t: Translate): string {
  if (seconds === null || seconds === undefined) return '';
  return seconds <= 0 ? noTime(t) : describeUnits(seconds, t);
}

interface UnitWords {
  /** Day, hour, minute, second. */
  words: readonly [string, string, string, string];
  separator: string;
  plural: string;
}

const unitWords = (words: UnitWords['words'], separator = '', plural = ''): UnitWords => ({
  words,
  separator,
  plural,
});

const ENGLISH = unitWords(['day', 'hour', 'minute', 'second'], ' ', 's');
const SIMPLIFIED_CHINESE = unitWords(['天', '小时', '分钟', '秒']);

const UNIT_WORDS: Record<string, UnitWords | undefined> = {
  en: ENGLISH,
  zh: SIMPLIFIED_CHINESE,
  'zh-CN': SIMPLIFIED_CHINESE,
  'zh-TW': unitWords(['天', '小時', '分鐘', '秒']),
  ja: unitWords(['日', '時間', '分', '秒']),
  ko: unitWords(['일', '시간', '분', '초']),
  vn: unitWords(['ngày', 'giờ', 'phút', 'giây'], ' '),
  hin: unitWords(['दिन', 'घंटे', 'मिनट', 'सेकंड'], ' '),
};

/** Names the largest unit alone: 90000 seconds are "1 day". */
export function formatSecondsToDHMS(seconds: number | null | undefined, language = 'en'): string {
  const { words, separator, plural } = UNIT_WORDS[language] ?? ENGLISH;
  const [day, hour, minute, second] = words;
  if (!seconds || seconds < 0) return `0${separator}${second}${plural}`;

  const show = (size: number, word: string) => {
    const count = Math.floor(seconds / size);
    return `${count}${separator}${word}${count > 1 ? plural : ''}`;
  };
  if (seconds >= DAY) return show(DAY, day);
  if (seconds >= HOUR) return show(HOUR, hour);
  if (seconds >= MINUTE) return show(MINUTE, minute);
  return show(1, second);
}

export const twoDigits = (count: number): string => String(count).padStart(2, '0');

/** A countdown; minutes run past 59. */
export function formatSecondsToMMSS(value: number | string | null | undefined): string {
  const total = Math.max(0, Math.floor(Number(value) || 0));
  return `${twoDigits(Math.floor(total / MINUTE))}:${twoDigits(total % MINUTE)}`;
}
