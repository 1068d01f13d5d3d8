import type { KycField, KycSection, KycStepForm } from '../../src/core/api/identityApi';
import type { Member } from '../broker';

type Form = Omit<KycStepForm, 'mydetail'> & { id: number; detail: KycSection[] };

/** A value that the member has to give. */
const field = (
  title: string,
  name: string,
  type = 'text',
  extra?: string[] | string,
): KycField => ({
  title,
  field: name,
  type,
  required: '1',
  extra: Array.isArray(extra) ? extra.map((value) => ({ value })) : extra,
});
const optional = (...details: Parameters<typeof field>): KycField => ({
  ...field(...details),
  required: '0',
});

const DOCUMENTS = ['Passport', 'Identity card', 'Driving licence'];

const identity = (id: number, title: string): Form => ({
  id,
  title,
  form_type: 2,
  need_kyc: 1,
  detail: [
    {
      type_name: 'Identity document',
      type_desc: 'The document has to be valid for three more months.',
      child: [
        field('Document type', 'card_type', 'select', DOCUMENTS),
        field('Document number', 'idno'),
        field('Expiry date', 'idcard_period', 'date'),
        field('Front of the document', 'front_img', 'image'),
        optional('Back of the document', 'back_img', 'image'),
      ],
    },
  ],
});

const agreements = (id: number): Form => ({
  id,
  title: 'Agreements',
  form_type: 4,
  need_kyc: 0,
  detail: [
    {
      type_name: 'Agreements',
      child: [
        field('Client Agreement', 'client_agreement', 'agrement', 'https://example.com/client.pdf'),
        field('Risk Disclosure', 'risk_disclosure', 'agrement', 'https://example.com/risk.pdf'),
      ],
    },
  ],
});

const PERSON: Form[] = [
  {
    id: 31,
    title: 'Personal Details',
    form_type: 1,
    need_kyc: 0,
    detail: [
      {
        type_name: 'About you',
        type_desc: 'As it stands in your identity document.',
        child: [
          field('First name', 'first_name'),
          field('Last name', 'last_name'),
          field('Date of birth', 'birthday', 'date'),
          field('Nationality', 'country', 'country'),
          field('Phone number', 'phone', 'phone'),
        ],
      },
      {
        type_name: 'Where you live',
        child: [
          field('Country of residence', 'Country_Residence', 'country'),
          field('Address', 'address', 'textarea'),
          optional('Postcode', 'zipcode'),
        ],
      },
      {
        type_name: 'Your experience',
        child: [
          field('Have you traded before?', 'has_traded', 'radio', ['Yes', 'No']),
          optional('What you know', 'knowledge', 'checkbox', ['Currencies', 'Shares', 'Metals']),
        ],
      },
    ],
  },
  identity(32, 'Identity'),
  agreements(33),
];

const COMPANY: Form[] = [
  {
    id: 41,
    title: 'Company',
    form_type: 1,
    need_kyc: 0,
    detail: [
      {
        type_name: 'Company',
        child: [
          field('Company name', 'company_name'),
          field('Country of registration', 'company_country', 'country'),
          field('Date of registration', 'company_date', 'date'),
          field('Company phone', 'company_phone', 'phone'),
          optional('Company e-mail', 'company_email'),
          optional('Certificate of registration', 'company_img', 'image'),
        ],
      },
      {
        type_name: 'Legal representative',
        type_desc: 'legal_person',
        child: [
          field('First name', 'first_name'),
          field('Last name', 'last_name'),
          field('Nationality', 'country', 'country'),
          field('Phone number', 'phone', 'phone'),
          field('Document number', 'idno'),
          field('Share of the company', 'shareholding_ratio', 'percent'),
        ],
      },
      {
        type_name: 'Shareholders',
        type_desc: 'Everybody who holds 10% or more.',
        child: [field('Shareholders', 'shareholder', 'stockholder')],
      },
    ],
  },
  {
    id: 42,
    title: 'Company Address',
    form_type: 5,
    need_kyc: 0,
    detail: [
      {
        type_name: 'Company address',
        child: [
          field('Address', 'address', 'textarea'),
          optional('Proof of address', 'proof_ddress', 'file'),
        ],
      },
    ],
  },
  { ...identity(43, 'Legal Representative'), is_can_again_verification: 1 },
  agreements(44),
];

/** What a member is asked for, in order. */
export const identityForms = ({ company_name }: Member): Form[] =>
  company_name ? COMPANY : PERSON;
