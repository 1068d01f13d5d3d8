import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';

/** Where standard copying keeps its texts. Its twin has the same keys elsewhere. */
export interface TwinText {
  /** `title`, `tabs`, `stats`, `actions` and `errors` of the screen about one signal. */
  detail: TFunction<'originDetail'>;
  /** What stands under the tabs of that screen, and in the sheets of the form that it leads to. */
  tabs: TFunction<'originDetail'>;
  /** The list of signals, and what stands above it. */
  list: TFunction<'originDetail', 'more'>;
  panel: TFunction<'originDetail', 'originPlatformIndex'>;
  setup: TFunction<'originDetail', 'thisPlatform'>;
  copies: TFunction<'originMyCopy'>;
  releases: TFunction<'originRelease'>;
  earnings: TFunction<'originRecommend'>;
}

/** A namespace of the catalogue, and the key that a group stands under, if any. */
export type TwinTexts = Record<keyof TwinText, readonly [namespace: string, keyPrefix?: string]>;

/** The texts of a group as this product words them. */
export function useTwinText<Group extends keyof TwinText>(
  { texts }: { texts: TwinTexts },
  group: Group,
): TwinText[Group] {
  const [namespace, keyPrefix] = texts[group];
  const { t } = useTranslation(namespace as 'originDetail', { keyPrefix: keyPrefix as undefined });
  return t as unknown as TwinText[Group];
}
