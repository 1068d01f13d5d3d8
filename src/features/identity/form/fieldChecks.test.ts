import type { KycField } from '@/core/api/identityApi';
import { findCountryByShort } from '@/core/countries/countryList';
import { changeLanguage } from '@/core/i18n';

import { checkStep } from './fieldChecks';
import type { FormValue } from './formValues';
import { shareholderKey } from './shareholderValues';

const item = (field: string, type = 'text', required = '1'): KycField => ({
  field,
  type,
  required,
  title: 'This',
});
const china = findCountryByShort('CN');
const PHONE_LENGTH = 'Please enter 7–15 digits';

beforeAll(() => changeLanguage('en'));

test.each<[KycField, FormValue, string | undefined]>([
  [item('city'), ' ', 'Please enter This'],
  [item('city', 'text', '0'), '', undefined],
  [item('card_type'), '', 'Please select This'],
  [item('phone_country'), '', 'Please enter This'],
  [item('gender', 'select'), '', 'Please select This'],
  [item('knowledge', 'checkbox'), [], 'Please select at least one'],
  [item('front_img', 'image'), '', 'Please upload This'],
  [item('proof_ddress', 'file'), [], 'Please upload at least one'],
  [item('idno'), 'AB 12', 'Please enter letters and numbers'],
  [item('idno', 'text', '0'), '', undefined],
  [item('email', 'text', '0'), 'ann@example', 'Please enter a valid email address'],
  [item('email'), 'ann@example.com', undefined],
  [item('phone', 'phone'), { country: china, digits: '' }, 'Please enter This'],
  [item('phone', 'phone'), { country: china, digits: '1234' }, PHONE_LENGTH],
  [item('phone', 'phone'), { country: china, digits: '13800000000' }, undefined],
  [item('phone', 'phone'), { country: china, digits: '13800000000123' }, PHONE_LENGTH],
  [item('terms', 'agrement'), '', undefined],
  [item('holders', 'stockholder'), undefined, undefined],
])('%j with %j: %s', (child, value, message) => {
  const steps = [{ id: 1, detail: [{ child: [child] }] }];
  expect(checkStep({ [child.field]: value }, steps, 0)[child.field]).toBe(message);
});

test('every field of a shareholder is required, but only those that are asked', () => {
  const template = [
    item('name', 'text', '0'),
    item('phone', 'phone', '0'),
    item('shareholding_ratio', 'percent', '0'),
    item('birthday', 'date'),
  ];
  const child = [item('holders', 'stockholder')];
  const steps = [
    { id: 1, detail: [{ type_desc: 'legal_person', child: template }] },
    { id: 2, detail: [{ child }] },
  ];
  const values = { [shareholderKey(0, 'name')]: '' };
  expect(checkStep(values, steps, 1)).toEqual({
    [shareholderKey(0, 'name')]: 'Please enter This',
    [shareholderKey(0, 'phone')]: 'Please select This',
    [shareholderKey(0, 'shareholding_ratio')]: 'Please enter a value between 0.01 and 100',
  });
});
