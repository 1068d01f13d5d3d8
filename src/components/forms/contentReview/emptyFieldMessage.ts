import { i18n } from '@/core/i18n';
import type personalData from '@/locales/en/personalData.json';

import type { ContentReviewItem } from './ContentReviewItem';

type Message = keyof typeof personalData.aiOptimize.validation;

/** By the form field. */
const MESSAGES: Partial<Record<string, Message>> = {
  name: 'signalNameRequired',
  signalName: 'signalNameRequired',
  sign_name: 'signalNameRequired',
  pammName: 'pammNameRequired',
  desc: 'signalDescriptionRequired',
  description: 'signalDescriptionRequired',
  signalDescription: 'signalDescriptionRequired',
  pammDescription: 'signalDescriptionRequired',
  remark: 'remarkRequired',
};

/** What the user reads when the text was left empty. */
export function resolveEmptyFieldMessage(item: ContentReviewItem): string {
  const { emptyErrorMessage, key = '', title } = item;
  if (emptyErrorMessage) return emptyErrorMessage;
  const message = MESSAGES[key] ?? 'fieldRequired';
  return i18n.t(`personalData:aiOptimize.validation.${message}`, { title });
}
