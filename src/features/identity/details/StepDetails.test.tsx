import { fireEvent, render, screen } from '@testing-library/react-native';

import type { KycField, KycStepForm } from '@/core/api/identityApi';
import { countryList } from '@/core/countries/countryList';
import { changeLanguage } from '@/core/i18n';
import { TestRoot } from '@/testing/TestRoot';

import { StepDetails } from './StepDetails';

const field = (title: string, name: string, type = 'text', extra?: KycField['extra']) => ({
  title,
  field: name,
  type,
  extra,
});
const CONTENT = {
  idcard_period: '2199-12-31',
  issued: '2007-03-15',
  country: 'mt',
  share: 12.5,
  traded: 'No',
  knowledge: ['Metals'],
  shareholder: [{ first_name: 'Ann', country: '西班牙', shareholding_ratio: 20 }],
};
const step = (kyc_status: number): KycStepForm => ({
  id: 1,
  detail: [
    {
      type_name: 'Representative',
      type_desc: 'legal_person',
      child: [
        field('Name', 'first_name'),
        field('Home', 'country', 'country'),
        field('Part', 'shareholding_ratio', 'percent'),
      ],
    },
    {
      child: [
        field('Expires', 'idcard_period', 'date'),
        field('Issued', 'issued', 'date'),
        field('Share', 'share', 'percent'),
        field('Traded', 'traded', 'radio', [{ value: 'Yes' }, { value: 'No' }]),
        field('Knowledge', 'knowledge', 'checkbox', [{ value: 'Shares' }, { value: 'Metals' }]),
        field('Owners', 'owners', 'stockholder'),
        field('Terms', 'terms', 'agrement', 'https://files.example/terms.pdf'),
      ],
    },
  ],
  mydetail: { kyc_status, kyc_content: CONTENT },
});
function open(status: number) {
  const sources = { steps: [step(status)], index: 0, countries: countryList, member: {} };
  return render(<StepDetails sources={sources} />, { wrapper: TestRoot });
}

beforeAll(() => changeLanguage('en'));

test('shows what was handed in, and lets nobody change it', () => {
  open(1);
  for (const text of [
    'Long-term',
    '2007-03-15',
    'Malta',
    '12.5',
    'Shareholder 1',
    'Ann',
    'Spain',
  ]) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect(screen.queryByText('legal_person')).toBeNull();
  expect(screen.getByRole('radio', { name: 'No' })).toBeChecked();
  expect(screen.getByRole('checkbox', { name: 'Metals' })).toBeChecked();
  for (const choice of [...screen.getAllByRole('radio'), ...screen.getAllByRole('checkbox')]) {
    expect(choice).toBeDisabled();
  }
});

test('an agreement opens until it is signed', () => {
  const { unmount } = open(1);
  fireEvent.press(screen.getByRole('button', { name: /Pending Review/ }));
  expect(screen.getByRole('button', { name: /Pending Review/ })).toBeExpanded();
  unmount();
  open(9);
  expect(screen.getByRole('button', { name: /Signed/ })).toBeDisabled();
});
