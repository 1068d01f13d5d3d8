import type { KycField, KycStepForm } from '@/core/api/identityApi';
import { countryList, findCountryByShort } from '@/core/countries/countryList';

import { shareholderTemplate } from '../stepFields';

import { applyChanges, recordChange } from './changes';
import type { FormValues } from './formValues';
import { buildStepValues } from './initialValues';
import {
  addShareholder,
  presetShareholders,
  removeStockholder,
  shareholderKey,
} from './shareholderValues';
import { buildSubmission, exceedsOwnership } from './submission';

const MALTA = findCountryByShort('MT')!;

const field = (field: string, type = 'text'): KycField => ({ field, type, title: field });
const fill = (steps: KycStepForm[], member: object = {}) => ({
  steps,
  index: 0,
  countries: countryList,
  defaultCountry: MALTA,
  member,
});
const send = (steps: KycStepForm[], changes: FormValues = {}, member: object = {}) => {
  const sources = fill(steps, member);
  const values = presetShareholders({ ...buildStepValues(sources), ...changes }, sources);
  return buildSubmission(values, steps[0]!);
};

describe('a person', () => {
  const saved = {
    birthday: '1990-02-28',
    legal_birthday: '1961-12-01',
    idcard_period: '2199-12-31',
    front_img: 'https://files.example/a,1.jpg',
    legal_front_img: 'https://files.example/b.jpg',
    company_img: ['https://files.example/c.jpg', 'https://files.example/d.jpg'],
    licence: ['https://files.example/e.jpg', 'https://files.example/f.jpg'],
    statement: ['https://files.example/g.pdf', 'https://files.example/h.pdf'],
    letter: 'https://files.example/i.pdf,https://files.example/j.pdf',
    contract: ['https://files.example/k.pdf'],
    phone: '+599 7123456',
    company_phone: '+1829 5550100',
    fax: '020 7946-0000',
    'bank.name': 'First Bank',
    bank: 'Second Bank',
    knowledge: ['Shares'],
    terms: 'https://files.example/terms.pdf',
    share: 12.5,
    country: 'Atlantis',
  };
  const types: Record<string, string> = {
    birthday: 'date',
    legal_birthday: 'date',
    idcard_period: 'date',
    front_img: 'image',
    legal_front_img: 'image',
    company_img: 'image',
    licence: 'image',
    statement: 'file',
    letter: 'file',
    contract: 'file',
    phone: 'phone',
    company_phone: 'phone',
    fax: 'phone',
    knowledge: 'checkbox',
    terms: 'agrement',
    share: 'percent',
    country: 'country',
  };
  const child = Object.keys(saved).map((name) => field(name, types[name]));
  const step: KycStepForm = { id: 7, detail: [{ child }], mydetail: { kyc_content: saved } };

  it('who changes nothing sends exactly what was saved, each value under its own key', () => {
    expect(send([step], { another_step: 'x', [shareholderKey(0, 'name')]: 'x' })).toEqual({
      ...saved,
      id: 7,
      stash: 0,
    });
  });

  it('begins with what their record says, and sends emptied fields empty', () => {
    const names = ['first_name', 'lastname', 'spouse_first_name', 'phone', 'idno'];
    const child = names.map((name) => field(name, name === 'phone' ? 'phone' : 'text'));
    const member = { first_name: 'Ann', last_name: 'Lee', d_code: '+356' };
    const steps = [{ id: 1, detail: [{ child }] }];
    expect(buildStepValues(fill(steps, member)).phone).toEqual({ country: MALTA, digits: '' });
    expect(send(steps, {}, member)).toMatchObject({
      first_name: 'Ann',
      lastname: 'Lee',
      spouse_first_name: '',
      phone: '',
      idno: '',
    });
  });
});

describe('a company', () => {
  const person = [
    field('first_name'),
    field('country', 'country'),
    field('phone', 'phone'),
    field('shareholding_ratio', 'percent'),
  ];
  const company = (shareholder: object[] = []): KycStepForm => ({
    id: 8,
    detail: [
      { type_desc: 'legal_person', child: person },
      { child: [field('shareholder', 'stockholder')] },
    ],
    mydetail: { kyc_content: { first_name: 'Leg', country: 'Malta', shareholder } },
  });
  const owner = (first_name: string, phone: string, shareholding_ratio: number) => ({
    first_name,
    country: 'Spain',
    phone,
    shareholding_ratio,
  });
  const owners = [
    owner('Ann', '+44 7900123451', 20),
    owner('Bob', '+599 7123452', 30),
    { ...owner('Cyd', '+34 600123453', 10), born: '1990-01-01' },
  ];

  it('keeps the others as they are when one shareholder is removed', () => {
    const steps = [company(owners)];
    const removed = removeStockholder(buildStepValues(fill(steps)), 0);
    expect(send(steps, removed).shareholder).toEqual(owners.slice(1));
    expect(send(steps).shareholder).toEqual(owners);
  });

  it('sends a new shareholder with the country and the dial code that stood on the screen', () => {
    const steps = [company()];
    const added = addShareholder({}, shareholderTemplate(steps));
    const phone = { digits: '79 00-12' };
    const typed = { ...added, [shareholderKey(0, 'phone')]: phone };
    expect(send(steps, typed).shareholder).toEqual([{ country: MALTA.name, phone: '+356 790012' }]);
    expect(send(steps)).not.toHaveProperty('shareholder');

    const typedIn = { ...typed, [shareholderKey(0, 'country')]: 'Spain' };
    expect(send(steps, typedIn).shareholder).toEqual([{ country: 'Spain', phone: '+34 790012' }]);
  });

  it('keeps the list that was typed apart from one that was loaded since', () => {
    const before = buildStepValues(fill([company(owners)]));
    const key = shareholderKey(0, 'first_name');
    let changes = recordChange({}, before, removeStockholder(before, 0));
    changes = recordChange(changes, before, { [key]: 'Bobby' });
    const later = applyChanges(buildStepValues(fill([company(owners)])), changes);
    const sent = buildSubmission(later, company()).shareholder;
    expect(sent).toEqual([{ ...owners[1], first_name: 'Bobby' }, owners[2]]);
  });

  test.each([
    [60, [20, 20], false],
    ['60', ['20', 20.01], true],
    [33.33, [33.33, 33.34], false],
    [undefined, [100, 'none'], false],
    [0.1, [99.9, undefined], false],
    [' ', [' 60', 41], true],
  ])('with %s and %j is owned more than once: %s', (own, others, expected) => {
    const shareholder = others.map((shareholding_ratio) => ({ shareholding_ratio }));
    const body = { id: 1, stash: 0 as const, shareholding_ratio: own, shareholder };
    expect(exceedsOwnership(body)).toBe(expected);
  });
});
