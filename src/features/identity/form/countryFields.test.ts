/*
 * Checks how country fields are recognised, filled in at the start, changed and shown once handed
 * in. The cases share a small French list, and two helpers build fields and steps with just the
 * parts the code reads. Most expectations depend on the order of the list and on which step is in
 * front, so changing either shifts the results.
 */
import type { KycField, KycStepForm } from '@/core/api/identityApi';
import { countryList } from '@/core/countries/countryList';
import type { Country } from '@/core/types';

import {
  chooseCountry,
  findCountryInList,
  initialCountry,
  readonlyCountry,
  shouldUseResidenceCountryLogic,
} from './countryFields';

/** The server's list in French, with its default first. */
const countries: Country[] = ['CN:Chine', 'MT:Malte', 'ES:Espagne'].map((entry) => {
  // "MT:Malte" gives the short code MT, the name "Malte" and the mark "Malte !". The mark differs
  // from the name so that a test can tell which one was returned.
  const [short = '', name = ''] = entry.split(':');
  return { short, name, en: name, tel: '', flag: null, mark: `${name} !` };
});

const country = (field: string, title = ''): KycField => ({ field, title, type: 'country' });
const step = (id: number, child: KycField[], kyc_content: object = {}): KycStepForm => ({
  id,
  detail: [{ child }],
  mydetail: { kyc_content },
});

// The title counts only when the key is exactly "country", so "company_country" stays out even
// when titled "Residence".
test.each([
  ['country', 'Country of Residence', true],
  ['country', 'Address Country', true],
  ['country', '国家/地区', true],
  ['country', 'Nationality', false],
  ['country', undefined, false],
  ['company_country', 'Residence', false],
  ['Country_Residence', '', true],
  ['my_living_country', '', true],
])('%s, called %s, asks for the residence: %s', (field, title, expected) => {
  expect(shouldUseResidenceCountryLogic(field, { title: title! })).toBe(expected);
});

// "Malta" is nowhere in the French list. The app's own table recognises it, and the shared short
// code MT leads back to "Malte".
test.each([
  [' malte ', 'MT'],
  ['Malte !', 'MT'],
  ['mt', 'MT'],
  ['Malta', 'MT'],
  [countryList.find(({ short }) => short === 'MT')!.name, 'MT'],
  ['Atlantis', undefined],
  ['', undefined],
])('the text "%s" names %s', (text, short) => {
  expect(findCountryInList(countries, text)?.short).toBe(short);
});

describe('a country of residence', () => {
  const field = country('living_country');
  // The step in front has nothing saved, so the cases that use it must look to other steps, the
  // member's record or the list.
  const current = step(2, [field]);
  const other = (content: object) => step(1, [country('Country_Residence')], content);

  test.each<[string, KycStepForm[], string | undefined, string]>([
    ['is the saved one', [step(2, [field], { living_country: 'Malta' })], 'Spain', 'Malte'],
    [
      'is the one that the step has under another name',
      [step(2, [field], { Country_Residence: 'Malta' })],
      'Spain',
      'Malte',
    ],
    [
      'is no street',
      [
        step(2, [field, { field: 'residence_street', title: '', type: 'text' }], {
          residence_street: 'High Street',
        }),
      ],
      'Spain',
      'Espagne',
    ],
    ['comes from another step', [current, other({ Country_Residence: 'Malta' })], 'Spain', 'Malte'],
    [
      'comes from there also when no list knows it',
      [current, other({ Country_Residence: 'Atlantis' })],
      'Spain',
      'Atlantis',
    ],
    [
      'is not the default that another step was sent with',
      [current, other({ Country_Residence: 'Chine' })],
      'Spain',
      'Espagne',
    ],
    ['is that of the member', [current], 'ES', 'Espagne'],
    ['is the first of the list', [current], undefined, 'Chine'],
  ])('%s', (_, steps, userCountry, expected) => {
    // Index 0 puts the first step of each case in front. "Chine" from another step loses to Spain
    // because it heads the list and is not the member's country; "Atlantis" is kept as text
    // because no list can show it to be a default.
    expect(
      initialCountry(field, { steps, index: 0, countries, member: { country: userCountry } }),
    ).toBe(expected);
  });

  it('is the text of the member’s record until the list has come', () => {
    const sources = { steps: [current, other({ Country_Residence: 'Malta' })], index: 0 };
    // With an empty list, values from other steps are not taken, so "Malta" is passed over and the
    // unresolved "ES" remains.
    expect(initialCountry(field, { ...sources, countries: [], member: { country: 'ES' } })).toBe(
      'ES',
    );
  });

  it('goes into every field that asks for it, and into no other', () => {
    const form = step(1, [field, country('Country_Residence'), country('country')]);
    expect(chooseCountry(field, 'Malte', form)).toEqual({
      living_country: 'Malte',
      Country_Residence: 'Malte',
    });
    // An untitled "country" is not a question about residence, so it neither receives the choice
    // above nor passes its own on.
    expect(chooseCountry(country('country'), 'Malte', form)).toEqual({ country: 'Malte' });
  });
});

test('countries that were handed in are read by their marks', () => {
  const fields = [country('country'), country('living_country')];
  const sources = { steps: [step(1, fields, { country: 'MT' })], index: 0, countries };
  const read = fields.map((field) =>
    readonlyCountry(field, { ...sources, member: { country: 'ES' } }),
  );
  // The first field shows its saved "MT". The second has nothing saved, and "country" does not
  // count as a residence, so it falls back to the member's "ES".
  expect(read).toEqual(['Malte !', 'Espagne !']);
});
