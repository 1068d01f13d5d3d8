import type { PickerOption } from '@/components/forms/picker/options';
import {
  LANDING_FIELDS,
  PREVIEW_FIELDS,
  type PromoMaterial,
  type PromoMaterialVariant,
} from '@/core/api/promotionApi';

type Variants = readonly PromoMaterialVariant[];

const IMAGE = /\.(png|jpe?g|gif|webp|svg|bmp)(?=[?#]|$)/i;

export const isImageMediaUrl = (address: string): boolean => IMAGE.test(address.trim());

function firstAddress(
  material: PromoMaterial | undefined,
  fields: typeof PREVIEW_FIELDS | typeof LANDING_FIELDS,
  isFit: (address: string) => boolean = Boolean,
): string {
  const addresses = fields.map((field) => material?.[field]?.trim() ?? '');
  return addresses.find((address) => address && isFit(address)) ?? '';
}

export const resolveMaterialPreviewSrc = (material?: PromoMaterial): string =>
  firstAddress(material, PREVIEW_FIELDS);

/** The page that a material leads to; a picture is none. */
export const resolveLandingPageUrl = (material?: PromoMaterial): string =>
  firstAddress(material, LANDING_FIELDS, (address) => !isImageMediaUrl(address));

/** Servers write one language in several ways. */
const normalizeLangKey = (language?: string | null): string =>
  (language ?? '').trim().toLowerCase();

const toOptions = (texts: Iterable<string>): PickerOption[] =>
  Array.from(texts, (text) => ({ label: text, value: text }));

/** Each language once, as it is written first. */
export function buildDedupedLangOptions(variants: Variants): PickerOption[] {
  const languages = new Map<string, string>();
  for (const { lang } of variants) {
    const key = normalizeLangKey(lang);
    if (key && !languages.has(key)) languages.set(key, lang!.trim());
  }
  return toOptions(languages.values());
}

export const buildSizeOptions = (variants: Variants): PickerOption[] =>
  toOptions(new Set(variants.flatMap(({ size }) => size || [])));

/** A language as its option writes it. */
export function canonicalLangOptionValue(variants: Variants, language?: string | null): string {
  const key = normalizeLangKey(language);
  const known = variants.find(({ lang }) => normalizeLangKey(lang) === key);
  return key && (known?.lang ?? language ?? '').trim();
}

/** The variant that is the opened material itself, or the one to stand for it. */
export const findLandingPreviewRow = (
  variants: Variants,
  uuid: string,
): PromoMaterialVariant | undefined =>
  variants.find((variant) => uuid && String(variant.uuid).trim() === uuid.trim()) ??
  variants.find(resolveMaterialPreviewSrc) ??
  variants[0];

const findListRowByLang = (variants: Variants, language: string) =>
  variants.find(({ lang }) => normalizeLangKey(lang) === normalizeLangKey(language));

export const findListRowBySizeAndLang = (variants: Variants, size: string, language: string) =>
  findListRowByLang(
    variants.filter((variant) => variant.size === size),
    language,
  );

/** The size and language that a material opens in: its own, or what its variants have. */
export function startingFormat(variants: Variants, anchor?: PromoMaterialVariant) {
  let size = anchor?.size || (variants.find((variant) => variant.size)?.size ?? '');
  let language = canonicalLangOptionValue(variants, anchor?.lang);
  if (!language) {
    const spoken = variants.filter(({ lang }) => normalizeLangKey(lang));
    const inSize = spoken.find((variant) => variant.size === size) ?? spoken[0];
    language = canonicalLangOptionValue(variants, inSize?.lang);
  }
  return { size, language };
}

/** Width and height in pixels, empty where the size does not say them. */
export function readSize(size: string): [width: string, height: string] {
  const [width, height] = size.split('x').map((part) => String(Number(part) || ''));
  return [width ?? '', height ?? ''];
}
