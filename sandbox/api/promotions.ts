/*
 * Offers advertising material to members, built from fixed tables of campaigns, formats and
 * languages. The tables are combined once, when the module loads, into a list of materials with
 * their paths. From that list come both the routes that serve the files and the rows that the
 * search, list and item handlers return. Pictures, animations and pages are made only when they
 * are requested.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import type * as api from '../../src/core/api/promotionApi';
import { escapeHtml } from '../../src/core/escapeHtml';
import { drawPoster, type Poster } from '../editorial';
import { encodeGif } from '../gif';
import { forMember, pageOf, Refusal, type Family, type Handler } from '../reply';

const VIDEO = join(__dirname, '../media/lesson.mp4');

interface Campaign {
  value: string;
  label: string;
  /** Stands on the pictures, of which some are narrow. */
  word: string;
  /**
   * Must be written as # and six hex digits, since animate cuts them up by position.
   */
  colours: Poster['colours'];
}

const CAMPAIGNS: Campaign[] = [
  { value: 'gold', label: 'Gold from 12 points', word: 'Gold', colours: ['#824417', '#FB9D4B'] },
  { value: 'welcome', label: 'Welcome bonus', word: 'Welcome', colours: ['#0F3FDB', '#5C85FF'] },
  { value: 'copy', label: 'Copy the best', word: 'Copy', colours: ['#0B6E4F', '#21B57E'] },
  {
    value: 'indices',
    label: 'Indices around the clock',
    word: 'Indices',
    colours: ['#1A2B5C', '#154FFC'],
  },
];
const LANGUAGES = [
  { value: 'en', label: 'English' },
  { value: 'es', label: 'Español' },
  { value: 'fr', label: 'Français' },
];

interface Format {
  /** Materials without sizes come in one only. */
  sizes: string[];
  fileType: 'png' | 'gif' | 'mp4' | 'html';
}

/**
 * Typed by label, so each kind of material has to have a format. The part of the label before the
 * underscore also becomes a folder in the path.
 */
const FORMATS: Record<api.MaterialLabel, Format> = {
  banners_filters: { sizes: ['728x90', '300x250', '160x600'], fileType: 'png' },
  landings_filters: { sizes: [], fileType: 'html' },
  videos_filters: { sizes: [], fileType: 'mp4' },
  gifs_filters: { sizes: ['320x50', '300x250'], fileType: 'gif' },
  logos_filters: { sizes: ['512x512', '240x80'], fileType: 'png' },
};

interface Material {
  uuid: string;
  kind: api.MaterialLabel;
  campaign: Campaign;
  /**
   * Empty for kinds that come in one size only.
   */
  size: string;
  lang: string;
  /** Where its file or page lies. */
  path: string;
  /** Where the picture of a video or page lies, which is no picture itself. */
  previewPath: string;
}

/**
 * One material for each mix of kind, campaign, size and language: banners with 3 sizes, 4
 * campaigns and 3 languages make 36.
 */
const MATERIALS = (Object.keys(FORMATS) as api.MaterialLabel[]).flatMap((kind) => {
  const { sizes, fileType } = FORMATS[kind];
  // The single empty size keeps kinds without sizes in the list; mapping over no sizes would give
  // no materials at all.
  const formats = sizes.length ? sizes : [''];
  return CAMPAIGNS.flatMap((campaign) =>
    formats.flatMap((size) =>
      LANGUAGES.map(({ value: lang }): Material => {
        // Dropping the empty size avoids a double hyphen: gold-728x90-en for a banner, gold-en for
        // a video.
        const name = [campaign.value, size, lang].filter(Boolean).join('-');
        const path = `/promotion/${kind.split('_')[0]}/${name}`;
        const isPicture = fileType === 'png' || fileType === 'gif';
        return {
          uuid: `${kind}-${name}`,
          kind,
          campaign,
          size,
          lang,
          path: fileType === 'html' ? path : `${path}.${fileType}`,
          previewPath: isPicture ? `${path}.${fileType}` : `${path}.png`,
        };
      }),
    ),
  );
});

const dimensionsOf = ({ size }: Material): [width: number, height: number] => {
  // A size of 728x90 gives 728 and 90; without a size the defaults of 800 and 450 apply.
  const [width = 800, height = 450] = size ? size.split('x').map(Number) : [];
  return [width, height];
};

const draw = (material: Material): Promise<Buffer> => {
  const { campaign, lang } = material;
  // The language is sure to be found, because materials take theirs from the same table.
  const language = LANGUAGES.find(({ value }) => value === lang)!.label;
  const size = dimensionsOf(material);
  return drawPoster({ size, colours: campaign.colours, lines: [campaign.word, language] });
};

/** Bars that rise, fall and rise. */
function animate(material: Material): Buffer {
  const [width, height] = dimensionsOf(material);
  // Reads each pair of hex digits as a number: #824417 becomes 130, 68 and 23.
  const colours = material.campaign.colours.map((colour) =>
    [1, 3, 5].map((start) => parseInt(colour.slice(start, start + 2), 16)),
  );
  const frames = Array.from({ length: 12 }, (_, frame) =>
    Array.from({ length: width * height }, (_, pixel) => {
      // The width is divided into 16 bars: at a width of 320, column 40 lies in bar 2.
      const bar = Math.floor(((pixel % width) / width) * 16);
      // The top lies between 0.15 and 0.85 of the height, counted from the upper edge. The wave
      // repeats after 12 steps, as many as there are frames, so the last frame runs on into the
      // first without a jump.
      const top = 0.5 + 0.35 * Math.sin(((bar + frame) / 12) * 2 * Math.PI);
      // Each value is an index into the two colours: 1 below the top of the bar, 0 above it.
      return (pixel / width) % height > top * height ? 1 : 0;
    }),
  );
  return encodeGif({ width, height, colours, frames, frameTime: 120 });
}

/**
 * The code comes from the query, so it is encoded for the URL first and then escaped for the
 * attribute it stands in. The other values come from the tables above.
 */
const landingPage = ({ campaign, lang }: Material, code: string) => `<!doctype html>
<html lang="${lang}">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${campaign.label}</title>
<body style="font: 18px/1.6 sans-serif; text-align: center; padding: 15vh 20px">
<h1>${campaign.label}</h1>
<p><a href="/login/register?ref=${escapeHtml(encodeURIComponent(code))}">Open an account</a></p>`;

/**
 * Returns a handler and does no work yet, so building the routes neither draws nor reads a file.
 */
const fileOf = (material: Material): Handler => {
  switch (FORMATS[material.kind].fileType) {
    case 'png':
      return () => draw(material);
    case 'gif':
      return () => animate(material);
    case 'mp4':
      return () => readFile(VIDEO);
    case 'html':
      return ({ query }) => Buffer.from(landingPage(material, query.get('ref') ?? ''));
  }
};

/**
 * The order of the two entries matters. For pictures both paths are the same and the later entry
 * wins, so a gif path serves the animation and not the still poster.
 */
const FILES = Object.fromEntries(
  MATERIALS.flatMap((material) => [
    [material.previewPath, () => draw(material)],
    [material.path, fileOf(material)],
  ]),
);

export const createPromotionHandlers: Family = () => {
  // The preview is what gets shown, the file itself is what gets downloaded; for pictures they are
  // the same address.
  const rowOf = ({ uuid, path, previewPath }: Material, host = '') => ({
    uuid,
    src: `http://${host}${previewPath}`,
    download_src: `http://${host}${path}`,
  });

  const kinds = Object.keys(FORMATS) as api.MaterialLabel[];
  const searches = kinds.map((kind) => [
    `/api/promo/search/${kind}`,
    forMember<typeof api.initPromoSearch>(() => ({
      activitys: CAMPAIGNS.map(({ value, label }) => ({ value, label })),
      sizes: FORMATS[kind].sizes.map((size) => ({ value: size, label: size })),
      langs: LANGUAGES,
    })),
  ]);
  const lists = kinds.map((kind) => [
    `/api/promo/material/${kind}`,
    forMember<typeof api.getMaterialList>(({ body, headers: { host } }) => {
      const { activity_type, size, lang, page, page_size } = body;
      // A filter that was left empty lets all materials of the kind through.
      const found = MATERIALS.filter(
        (material) =>
          material.kind === kind &&
          (!activity_type || material.campaign.value === activity_type) &&
          (!size || material.size === size) &&
          (!lang || material.lang === lang),
      );
      const rows = pageOf(found, page, page_size);
      // The total counts all matches, not just the rows of this page.
      return { list: rows.map((material) => rowOf(material, host)), total: found.length };
    }),
  ]);

  return {
    ...FILES,
    ...Object.fromEntries([...searches, ...lists]),
    '/api/promo/item_list': forMember<typeof api.getItemListApi>(({ body, headers: { host } }) => {
      const opened = MATERIALS.find(({ uuid }) => uuid === body.uuid);
      if (!opened) throw new Refusal(404, 'This material is no longer available');
      const { kind, campaign } = opened;
      // Returns all sizes and languages of the campaign in this kind, the opened one included.
      // Comparing campaigns as objects works because materials refer to the entries of the table
      // itself.
      return MATERIALS.filter((one) => one.kind === kind && one.campaign === campaign).map(
        (variant) => ({ ...rowOf(variant, host), size: variant.size, lang: variant.lang }),
      );
    }),
    '/api/partner/my_link': forMember<typeof api.myLinkApi>(({ member, headers: { host } }) => ({
      platform: [
        { label: 'MT5', value: 'mt5' },
        { label: 'MT4', value: 'mt4' },
      ],
      hosts: [{ label: `http://${host}` }],
      code: String(member.id),
    })),
  };
};
