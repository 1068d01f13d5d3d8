import {
  countryList,
  findCountryByEn,
  findCountryByName,
  findCountryByShort,
  findCountryByTel,
  getCountryList,
} from './countryList';
import { getFlagImage } from './getFlagImage';

test('every country has its names, a dial code and a flag', () => {
  expect(countryList.length).toBeGreaterThan(230);
  for (const { short, name, en, tel } of countryList) {
    expect([short, name, en, tel]).toEqual([
      expect.stringMatching(/^[A-Z]{2}$/),
      expect.stringMatching(/\p{Script=Han}/u),
      expect.stringMatching(/^[A-Z]/),
      expect.stringMatching(/^[1-9]\d*$/),
    ]);
    expect(getFlagImage(short)).toBeTruthy();
  }
});

test('a country is found by its code and by each of its names', () => {
  const china = findCountryByShort('CN');
  expect(china).toMatchObject({ name: '中国', en: 'China', tel: '86' });
  expect([findCountryByTel('86'), findCountryByName('中国'), findCountryByEn('china')]).toEqual([
    china,
    china,
    china,
  ]);
  expect([findCountryByTel(''), findCountryByEn('Atlantis')]).toEqual([undefined, undefined]);
});

test.each([
  ['1', 'US'],
  ['7', 'RU'],
  ['44', 'GB'],
  ['61', 'AU'],
  ['212', 'MA'],
  ['383', 'XK'],
])('the dial code %s means %s', (tel, short) => {
  expect(findCountryByTel(tel)?.short).toBe(short);
});

test.each([
  ['a name in any case, without the blanks around it', ' JAPAN ', undefined, 'JP'],
  ['a part of a dial code', '8613', undefined, ''],
  ['one field only', 'japan', 'name', ''],
  ['a field without text', 'jp', 'flag', ''],
] as const)('a search for %s', (_, query, field, found) => {
  expect(
    getCountryList(query, field)
      .map(({ short }) => short)
      .join(),
  ).toBe(found);
});

test('the parts of the United Kingdom have flags, an unknown code has none', () => {
  expect(getFlagImage('GB-SCT')).toBeTruthy();
  expect([getFlagImage(''), getFlagImage('ZZ')]).toEqual([undefined, undefined]);
});
