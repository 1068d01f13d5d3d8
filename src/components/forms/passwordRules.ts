import type login from '@/locales/en/login.json';
import type register from '@/locales/en/register.json';

type LoginPasswordRule = keyof (typeof login)['adminResetPasswordModal']['rules'];

export interface PasswordRule {
  id: string;
  /** A key of the `register` texts, or one of another namespace. */
  label: keyof typeof register | `login:adminResetPasswordModal.rules.${LoginPasswordRule}`;
  /** Matches a password that keeps the rule. */
  regex: RegExp;
}

/** Those of trading accounts; the login's are in `shared/security/loginPassword.ts`. */
export const DEFAULT_PASSWORD_RULES: readonly PasswordRule[] = [
  { id: 'length', label: 'passwordRuleLength', regex: /^.{8,15}$/ },
  { id: 'letters', label: 'passwordRuleLetters', regex: /[a-z].*[A-Z]|[A-Z].*[a-z]/ },
  { id: 'number', label: 'passwordRuleNumber', regex: /[0-9]/ },
  {
    id: 'special',
    label: 'passwordRuleSpecial',
    regex: /[!"#$%&'()*+,\-./:;<=>?@[\\\]^_{|}]/,
  },
];

/** The same rules for iPhones, which would propose a longer password. */
export const PROPOSAL_RULES =
  'minlength: 8; maxlength: 15; required: lower; required: upper; required: digit; required: [-];';
