import { ask } from '../http/ask';

import type { Id, Page, PageQuery } from './shapes';

/** Names a kind of material in the paths below. */
export type MaterialLabel =
  'banners_filters' | 'landings_filters' | 'videos_filters' | 'gifs_filters' | 'logos_filters';

export interface PromoOption {
  value: Id;
  label: string;
}

/** Where a material may name its picture, the best one first. */
export const PREVIEW_FIELDS = ['src', 'preview_src', 'preview', 'image', 'thumb', 'cover'] as const;

/** Where a material may name its file or page, the best one first. */
export const LANDING_FIELDS = [
  'download_src',
  'url',
  'link',
  'page_url',
  'web_url',
  'href',
] as const;

type AddressField = (typeof PREVIEW_FIELDS)[number] | (typeof LANDING_FIELDS)[number];

/** Something that partners advertise with. */
export type PromoMaterial = { uuid: string } & { [Field in AddressField]?: string | null };

/** A material in one size and language. The material itself is one of its own variants. */
export type PromoMaterialVariant = PromoMaterial & {
  /** Such as "728x90". */
  size?: string | null;
  lang?: string | null;
};

export interface PartnerLinkInfo {
  platform: PromoOption[];
  /** The first one's label begins the partner's links. */
  hosts: { label: string }[];
  code: string;
}

type PromoSearchOptions = Record<'activitys' | 'sizes' | 'langs', PromoOption[]>;

export const initPromoSearch = (params: object, label: MaterialLabel) =>
  ask<PromoSearchOptions>(
    { activitys: [], sizes: [], langs: [] },
    `/api/promo/search/${label}`,
    params,
  );

export const getMaterialList = (
  params: PageQuery & { activity_type: Id; size: Id; lang: Id },
  label: MaterialLabel,
) => ask<Page<PromoMaterial>>({ list: [], total: 0 }, `/api/promo/material/${label}`, params);

/** The variants of one material. */
export const getItemListApi = (params: { uuid: string }) =>
  ask<PromoMaterialVariant[]>([], '/api/promo/item_list', params);

export const myLinkApi = (params: { type: 'partner' }) =>
  ask<PartnerLinkInfo>({ platform: [], hosts: [] }, '/api/partner/my_link', params);
