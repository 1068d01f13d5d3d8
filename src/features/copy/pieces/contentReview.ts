import type { ContentReviewItem } from '@/components/forms/contentReview/ContentReviewItem';
import type { CheckValue } from '@/core/api/contentReviewApi';

export interface ContentKeys {
  name: string;
  description: string;
}

/** Under which keys each form has its two texts reviewed. */
export const FOLLOW_TRADE_CHECK_CONTENT_KEYS = {
  intelligent: { name: 'signalName', description: 'signalDescription' },
  intelligentEdit: { name: 'name', description: 'description' },
  standardRelease: { name: 'signalName', description: 'signalDescription' },
  standardEdit: { name: 'sign_name', description: 'desc' },
  crossRelease: { name: 'signalName', description: 'signalDescription' },
  crossEdit: { name: 'sign_name', description: 'desc' },
  pamm: { name: 'pammName', description: 'pammDescription' },
} satisfies Record<string, ContentKeys>;

export const NAME_LENGTH = 40;
export const DESCRIPTION_LENGTH = 320;

interface Texts {
  keys: ContentKeys;
  nameValue: string;
  nameTitle: string;
  descriptionValue: string;
  descriptionTitle: string;
}

export interface ContentReviewPayload {
  /** What the server reviews. */
  checkValues: CheckValue[];
  /** The fields of the dialog that shows what it objects to. */
  items: ContentReviewItem[];
}

/** What the review of a product's name and description needs. */
export function buildFollowTradeContentReviewPayload({
  keys,
  nameValue,
  nameTitle,
  descriptionValue,
  descriptionTitle,
}: Texts): ContentReviewPayload {
  const name = { key: keys.name, value: nameValue };
  const description = { key: keys.description, value: descriptionValue };
  return {
    checkValues: [name, description],
    items: [
      {
        ...name,
        title: nameTitle,
        showTitle: true,
        aiValue: nameValue,
        maxLength: NAME_LENGTH,
        multiline: false,
      },
      {
        ...description,
        title: descriptionTitle,
        showTitle: true,
        aiValue: descriptionValue,
        maxLength: DESCRIPTION_LENGTH,
        multiline: true,
      },
    ],
  };
}
