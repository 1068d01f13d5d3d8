import type register from '@/locales/en/register.json';

export interface PasswordRule {
  id: string;
  /** A key of the `register` texts. */
  label: keyof typeof register;
  /** Matches a password that keeps the rule. */
  regex: RegExp;
}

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
