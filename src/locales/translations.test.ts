import { CATALOGUES } from './catalogues';
import { enMessages } from './en';
import { GAPS } from './gaps';

type Texts = Record<string, string>;

/** Every text of a catalogue under its whole path. */
const textsOf = (tree: object, path = ''): Texts =>
  Object.fromEntries(
    Object.entries(tree).flatMap(([name, node]: [string, string | object]) =>
      typeof node === 'string'
        ? [[path + name, node]]
        : Object.entries(textsOf(node, `${path}${name}.`)),
    ),
  );

const english = textsOf(enMessages);

const isWithin = (key: string, group: string) => key === group || key.startsWith(`${group}.`);

/** What is filled in or marked up, as often as it stands there. */
const marksOf = (text = '') => (text.match(/{+\w+}+|<\/?\w+>/g) ?? []).sort().join(' ');

/** Texts that fill in something else than English does. */
const OTHER_MARKS: Record<string, Texts> = {
  zhCn: {
    'common.uploadLimitReached': '',
    'common.alertDialog.uploadLimitReached': '',
    'deposit.confirmDeposit.depositLimit': '{{min}} {{max}} {{currency}}',
  },
};

const DIRECTION_MARKS = /[\u200e\u200f\u202a-\u202e\u2066-\u2069]/;

const hasWrongLetters = (code: string, text: string) =>
  DIRECTION_MARKS.test(text) ||
  // Persian has its own yeh and kaf.
  (code === 'fa' && /[يك]/.test(text)) ||
  (code === 'vn' && text !== text.normalize('NFC'));

/** The list of PAMM products finds the fee by its label, which another figure must not bear. */
const isFeeFound = (texts: Texts) =>
  texts['pamm.searchPage.labels.profitShareRatio'] === texts['qelSignalSquare.profitRatio'] &&
  texts['qelSignalSquare.maxDrawdown'] !== texts['qelSignalSquare.profitRatio'];

test('the search of the PAMM products finds the fee by its label', () => {
  expect(isFeeFound(english)).toBe(true);
});

// The two codes of Simplified Chinese share their texts.
const codes = Object.keys(CATALOGUES).filter((code) => code !== 'zh');

test.each(codes)('%s says all that English says', async (code) => {
  const texts = textsOf((await CATALOGUES[code]!()).default);
  const keys = Object.keys(texts);
  const gaps = GAPS[code] ?? [];
  const isGap = (key: string) => gaps.some((gap) => isWithin(key, gap));
  const marks = { ...english, ...OTHER_MARKS[code] };
  expect({
    lacking: Object.keys(english).filter((key) => !(key in texts) && !isGap(key)),
    unknown: keys.filter((key) => !(key in english) || isGap(key)),
    otherMarks: keys.filter((key) => marksOf(texts[key]) !== marksOf(marks[key])),
    wrongLetters: keys.filter((key) => hasWrongLetters(code, texts[key]!)),
    isFeeFound: isFeeFound(texts),
  }).toEqual({ lacking: [], unknown: [], otherMarks: [], wrongLetters: [], isFeeFound: true });
});
