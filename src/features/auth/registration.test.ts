import { fireEvent, screen } from '@testing-library/react-native';

import { trackAfCompleteRegistration } from '@/core/attribution/registrationEvent';
import { countryList, findCountryByTel } from '@/core/countries/countryList';
import { convertCountryToCountryData } from '@/core/countries/countryService';
import { changeLanguage } from '@/core/i18n';
import { NavigationService } from '@/core/navigation/NavigationService';
import { storage } from '@/platform/storage';
import { store } from '@/store';
import { clearToken } from '@/store/session';
import { openScreens } from '@/testing/openScreens';
import { memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import { register, sendRegistrationCode } from './register';
import RegisterScreen from './RegisterScreen';
import { checkRegistration, registrationRecord, type RegistrationForm } from './registrationForm';

jest.mock('@/core/attribution/registrationEvent');

const [country] = countryList;
const form: RegistrationForm = {
  isCompany: false,
  lastname: "O'Neil",
  firstname: 'Ann',
  company_name: '',
  country: country && convertCountryToCountryData(country),
  phoneCountry: findCountryByTel('86'),
  phone: '13912345678',
  email: 'ann@a.example',
  code: '123456',
  password: 'Abcde1',
  isAgreed: true,
};
const identity = { email: 'me@google.example', platform: 'google', bind_id: 'google:me' };

beforeAll(() => changeLanguage('en'));

const wrongPassword =
  '6-32 characters At least one uppercase and one lowercase letter At least one number';

test.each<[string, Partial<RegistrationForm>, Record<string, string>]>([
  ['a person', {}, {}],
  ['a company', { isCompany: true, company_name: 'A', lastname: '', firstname: '' }, {}],
  [
    'nothing at all',
    { ...form, lastname: ' ', firstname: '', country: undefined, phone: '', email: ' ', code: ' ' },
    {
      lastname: 'Please enter last name',
      firstname: 'Please enter first name',
      country: 'Please select residence country',
      phone: 'Phone number length must be between 7 and 15 digits',
      email: 'Please enter email address',
      code: 'Please enter verification code',
    },
  ],
  ['a company without a name', { isCompany: true }, { company_name: 'Please enter company name' }],
  ['the shortest number', { phone: '12345' }, {}],
  [
    'a number too long',
    { phone: '12345678901234' },
    { phone: 'Phone number length must be between 7 and 15 digits' },
  ],
  [
    'a blank before the address',
    { email: ' ann@a.example' },
    { email: 'Please enter a valid email address' },
  ],
  ['no password', { password: '' }, { password: 'Please enter password' }],
  ['a weak password', { password: 'abcdef' }, { password: wrongPassword }],
  ['no agreement', { isAgreed: false }, { isAgreed: 'Please agree to the user agreement' }],
])('the check of %s', (_, part, errors) => {
  const found = checkRegistration({ ...form, ...part }, false);
  expect(JSON.parse(JSON.stringify(found))).toEqual(errors);
});

test('an identity of another service needs neither address nor code, and any phone number', () => {
  const part = { email: '', code: '', phone: '1' };
  const errors = checkRegistration({ ...form, ...part }, true);
  expect(Object.values(errors).filter(Boolean)).toEqual([]);
  expect(checkRegistration({ ...form, phone: '' }, true).phone).toBe('Please enter phone number');

  const origin = { invitationCode: '', promotionUrl: '' };
  const record = registrationRecord(form, { ...origin, identity });
  expect(record).toMatchObject({ bindId: 'google:me', email: 'me@google.example' });
  expect(record).not.toHaveProperty('code');
});

describe('a registration', () => {
  const reset = jest.spyOn(NavigationService, 'reset').mockReturnValue();

  runSandbox('perFile');
  beforeEach(async () => {
    jest.clearAllMocks();
    await clearToken();
  });

  async function send(email: string, origin: Parameters<typeof register>[1]) {
    await sendRegistrationCode(email);
    const code = sandbox.broker.codes.sent[0]?.code ?? '';
    await register({ ...form, email, code }, origin);
  }

  test('lets the member in and uses the invitation up', async () => {
    const link = 'https://a.example/login/register?inviteCode=ABC&name=Zoë';
    await storage.setItems({ invite_code: 'ABC', track1: 'x', promotion_full_url: link });
    const reg = jest.spyOn(sandbox.broker, 'addMember');
    await send('ann@a.example', { invitationCode: 'ABC', linkedCode: 'ABC' });

    expect(reg).toHaveBeenCalledWith('ann@a.example', expect.objectContaining({ d_code: '+86' }));
    expect(store.getState().auth.userInfo?.phone).toBe('+8613912345678');
    expect(toasts).toEqual(['Registration successful']);
    expect(reset).toHaveBeenCalledWith('homeTabs');
    expect(trackAfCompleteRegistration).toHaveBeenCalledWith(
      expect.objectContaining({ registerMethod: 'email', invitationCode: 'ABC' }),
    );
    await expect(
      storage.getItems(['invite_code', 'track1', 'promotion_full_url', 'invite_code_bound']),
    ).resolves.toEqual([null, null, null, 'true']);

    const { promotion_full_url } = registrationRecord(form, {
      invitationCode: '',
      promotionUrl: ` ${link} `,
    });
    expect(Buffer.from(promotion_full_url, 'base64').toString()).toBe(link);
  });

  test('finds the inviter of a code as phones’ keyboards write it', async () => {
    const added = jest.spyOn(sandbox.broker, 'addMember');
    await send('cat@a.example', { invitationCode: 'S१००२ ' });
    const { id: parent_id } = memberOf('partner');
    expect(added.mock.lastCall?.[1]).toMatchObject({ parent_id });
    expect(trackAfCompleteRegistration).toHaveBeenCalledWith(
      expect.objectContaining({ invitationCode: 'S1002' }),
    );
  });

  test('once accepted, does not fail for want of a profile or of storage', async () => {
    sandbox.faults.set('/api/member/info', { reply: { code: 0, message: 'later' } });
    const removal = jest.spyOn(storage, 'removeItem').mockRejectedValue(new Error('full'));
    await send('bob@a.example', { invitationCode: 'ABC', linkedCode: 'OTHER' });
    removal.mockRestore();
    expect(toasts).toEqual(['Registration successful']);
    expect(reset).toHaveBeenCalledWith('homeTabs');
    expect(trackAfCompleteRegistration).toHaveBeenCalled();
    expect(store.getState().auth).toMatchObject({ isLoggedIn: true, showKycGuide: true });
  });

  test('takes any name of a company, and of a person what is in names', async () => {
    openScreens({ register: RegisterScreen });
    const type = (label: string, text: string) => {
      const field = screen.getByLabelText(label);
      fireEvent.changeText(field, text);
      return field;
    };
    await screen.findByLabelText('Surname');
    expect(type('Surname', 'K2 & Sons')).toHaveDisplayValue('');
    fireEvent.press(screen.getByRole('tab', { name: 'Company Account' }));
    expect(type('Company Name', 'K2 & Sons, Inc.')).toHaveDisplayValue('K2 & Sons, Inc.');
  });

  test('keeps the dial code of a number that is typed, unless nobody has chosen it', async () => {
    openScreens({ register: RegisterScreen });
    const live = async (from: string, to: string) => {
      fireEvent.press(
        await screen.findByRole('button', { name: `Select Country/Region: ${from}` }),
      );
      fireEvent.changeText(await screen.findByPlaceholderText('Search countries...'), to);
      fireEvent.press(await screen.findByRole('radio', { name: to }));
    };
    const dialCode = (name: string) =>
      screen.findByRole('button', { name: `Select Country/Region: ${name}` });
    await live('China', 'Japan');
    await dialCode('Japan +81');
    fireEvent.changeText(screen.getByLabelText('Phone Number'), '9012345678');
    await live('Japan', 'Vietnam');
    await dialCode('Japan +81');

    fireEvent.press(screen.getByRole('tab', { name: 'Company Account' }));
    await dialCode('China +86');
    fireEvent.changeText(screen.getByLabelText('Phone Number'), '912345678');
    await live('China', 'Vietnam');
    await dialCode('Vietnam +84');

    // A number that names its dial code has chosen it.
    fireEvent.press(screen.getByRole('tab', { name: 'Personal Account' }));
    await dialCode('China +86');
    fireEvent.changeText(screen.getByLabelText('Phone Number'), '+8613912345678');
    await screen.findByDisplayValue('13912345678');
    await live('China', 'Vietnam');
    await dialCode('China +86');
  });

  test('that is answered late leaves whoever signed in meanwhile', async () => {
    const reply = sandbox.faults.hold('/api/pub/reg');
    const late = send('late@a.example', { invitationCode: '' });
    await reply.arrived;
    await signIn('trader');
    const { token } = store.getState().auth;
    reply.release();
    await late;
    expect(store.getState().auth.token).toBe(token);
  });

  test.each([
    ['its reason', { message: 'Wrong verification code' }, 'Wrong verification code'],
    ['that it failed', { message: '' }, 'Registration failed, please try again'],
  ])('that is refused tells %s', async (_, reply, told) => {
    sandbox.faults.set('/api/pub/reg', { reply: { code: 1, ...reply } });
    await register(form, { invitationCode: '' });
    expect(toasts.at(-1)).toBe(told);
    expect(reset).not.toHaveBeenCalled();
  });
});
