import { join } from 'node:path';

import type * as api from '../../src/core/api/contentApi';
import { forAnyone, forMember, type Family } from '../reply';

const PICTURE_PATH = '/campaign/picture';
const FONTS = join(__dirname, '../../src/assets/fonts');

interface Picture {
  size: [width: number, height: number];
  colours: [from: string, to: string];
  lines: [title: string, hint: string];
}

/** What marketing has ordered. */
const PICTURES: Record<string, Picture | undefined> = {
  spreads: {
    size: [1053, 216],
    colours: ['#0F3FDB', '#5C85FF'],
    lines: ['Gold from 12 points', 'Lower spreads until the end of the month'],
  },
  friends: {
    size: [1053, 216],
    colours: ['#0B6E4F', '#21B57E'],
    lines: ['Bring a friend', 'Earn with every lot that they trade'],
  },
  webinar: {
    size: [900, 1200],
    colours: ['#1A2B5C', '#154FFC'],
    lines: ['Webinar', 'Thursday, 18:00'],
  },
  hours: {
    size: [1125, 600],
    colours: ['#824417', '#FB9D4B'],
    lines: ['Holiday hours', 'When the markets are closed'],
  },
};

async function draw({ size: [width, height], colours, lines }: Picture): Promise<Buffer> {
  const { Resvg } = await import('@resvg/resvg-js');
  const unit = Math.min(width, height) / 9;
  const candles = [3, 1.5, 2.2, 0.6, 1.2, -0.4].map((top, index) => {
    const x = width - (7 - index) * unit * 1.1;
    const y = height / 2 + top * unit - unit;
    return `<path d="M${x} ${y - unit}v${4 * unit}" stroke-width="${unit / 10}"/><path d="M${x} ${y}v${2 * unit}" stroke-width="${unit / 2}"/>`;
  });
  const text = lines.map(
    (line, index) =>
      `<text x="${width * 0.09}" y="${height / 2 + (index ? 2 : -0.2) * unit}" font-size="${unit * (index ? 1.3 : 2.3)}" fill="#FFF">${line}</text>`,
  );
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><linearGradient id="back">` +
    `<stop stop-color="${colours[0]}"/><stop offset="1" stop-color="${colours[1]}"/></linearGradient>` +
    `<rect width="100%" height="100%" fill="url(#back)"/><g stroke="#FFF" opacity=".3">${candles.join('')}</g>${text.join('')}</svg>`;
  const font = {
    loadSystemFonts: false,
    fontFiles: [join(FONTS, 'BarlowCondensed-Bold.ttf')],
    defaultFontFamily: 'Barlow Condensed',
  };
  return new Resvg(svg, { font }).render().asPng();
}

/** Texts come from the editor with their entities written twice. */
const escapeTwice = (html: string): string =>
  [1, 2].reduce(
    (text) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;'),
    html,
  );

export const createCampaignHandlers: Family = () => {
  const address = (name: string, host = '') => `http://${host}${PICTURE_PATH}?name=${name}`;
  return {
    [PICTURE_PATH]: ({ query }) => {
      const picture = PICTURES[query.get('name') ?? ''];
      return picture && draw(picture);
    },
    '/api/campaign/banner_list': forAnyone<typeof api.getBannerListApi>(({ headers: { host } }) => [
      { pic: address('spreads', host), open_url: 'https://example.com/spreads' },
      { pic: address('friends', host), open_url: '' },
    ]),
    '/api/campaign/popupads_list': forMember<typeof api.getPopupAdsListApi>(
      ({ member, headers: { host } }) =>
        member.getsAds
          ? [
              {
                id: 1,
                type: 2,
                name: 'Webinar',
                pic: address('webinar', host),
                open_url: 'https://example.com/webinar',
              },
              {
                id: 2,
                type: 1,
                name: 'Trading hours over the holidays',
                pic: address('hours', host),
                content: escapeTwice(
                  '<p>Forex &amp; metals close at <strong>18:00</strong> on the 24th.</p>',
                ),
              },
            ]
          : [],
    ),
    '/api/campaign/popupads_click': forMember<typeof api.getPopupAdsClickApi>(() => {}),
  };
};
