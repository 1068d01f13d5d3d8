import type { PasswordRule } from '@/components/forms/passwordRules';

export const LOGIN_PASSWORD_MIN = 6;
export const LOGIN_PASSWORD_MAX = 32;

/** What a new login password has to keep. Trading accounts have stricter rules of their own. */
export const loginPasswordRules = [
  {
    id: 'length',
    label: 'passwordRuleLength6To32',
    regex: new RegExp(`^.{${LOGIN_PASSWORD_MIN},${LOGIN_PASSWORD_MAX}}$`),
  },
  { id: 'letters', label: 'passwordRuleLetters', regex: /[a-z].*[A-Z]|[A-Z].*[a-z]/ },
  { id: 'number', label: 'passwordRuleNumber', regex: /[0-9]/ },
] as const satisfies readonly PasswordRule[];

export const isLoginPasswordValid = (password: string): boolean =>
  loginPasswordRules.every(({ regex }) => regex.test(password));

/** The same rules as the forced reset words them. */
export const adminResetPasswordRules = loginPasswordRules.map((rule) => ({
  ...rule,
  label: `login:adminResetPasswordModal.rules.${rule.id}` as const,
}));
