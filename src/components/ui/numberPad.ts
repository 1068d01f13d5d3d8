import { Platform, type TextInputProps } from 'react-native';

import { i18n } from '@/core/i18n';

/** The keyboards, and the modes that lead to them, which have no return key on iPhones. */
const NUMBER_PADS = new Set<string | undefined>([
  'number-pad',
  'decimal-pad',
  'numeric',
  'phone-pad',
  'decimal',
  'tel',
]);

/**
 * The key that closes the number pads of iPhones. The system counts it as a return key, but who only
 * wants to see the form again must not send it: it submits where the field has named that key itself.
 */
export function closingKey(field: TextInputProps): TextInputProps {
  if (Platform.OS !== 'ios' || !NUMBER_PADS.has(field.inputMode ?? field.keyboardType)) return {};
  return {
    inputAccessoryViewButtonLabel: i18n.t('common:confirm'),
    onSubmitEditing: field.returnKeyType && field.onSubmitEditing,
  };
}
