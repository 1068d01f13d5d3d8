import type * as api from '../../src/core/api/contentApi';
import { coverAddress, drawPoster, escapeTwice, monthBefore, type Poster } from '../editorial';
import { forAnyone, forMember, pageOf, type Family } from '../reply';

const PICTURE_PATH = '/campaign/picture';

/** What marketing has ordered. */
const PICTURES: Record<string, Poster | undefined> = {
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

const CAMPAIGNS: [type: 1 | 2 | 3, type_text: string, title: string, content: string][] = [
  [
    1,
    'Bonus',
    'Deposit bonus for new accounts',
    '<p>Pay in at least <strong>200&nbsp;USD</strong> and get 10% on top.</p><ol><li>Open an account.</li><li>Verify your identity.</li><li>Pay in.</li></ol>',
  ],
  [
    2,
    'Trading Activity',
    'Trading contest: the best return on gold &amp; silver wins',
    '<table><tr><th>Place</th><th>Prize</th></tr><tr><td>1</td><td>5,000 USD</td></tr><tr><td>2 to 10</td><td>500 USD</td></tr></table>',
  ],
  [
    3,
    'Promotion Activity',
    'Bring a friend',
    '<p>Earn with every lot that they trade. <a href="https://example.com/friends">Terms</a></p>',
  ],
];
const CAMPAIGN_COUNT = 24;
const DAY = 24 * 60 * 60;

function campaignAt(host: string | undefined, start: number, index: number) {
  const id = 60 - index;
  const [type, type_text, title, content] = CAMPAIGNS[index % CAMPAIGNS.length]!;
  const created_at = start - index * 9 * DAY - DAY / 3;
  return {
    id,
    type,
    type_text,
    created_at,
    pic: coverAddress(host, id),
    title: `${title.replace('&amp;', '&')}, ${monthBefore(Math.floor(index / CAMPAIGNS.length))}`,
    start_time: created_at + DAY,
    end_time: created_at + 31 * DAY,
    content: escapeTwice(`<h3>${title}</h3>${content}`),
  };
}

export const createCampaignHandlers: Family = () => {
  const start = Math.floor(Date.now() / 1000);
  const campaigns = (host: string | undefined) =>
    Array.from({ length: CAMPAIGN_COUNT }, (_, index) => campaignAt(host, start, index));
  const address = (name: string, host = '') => `http://${host}${PICTURE_PATH}?name=${name}`;
  return {
    [PICTURE_PATH]: ({ query }) => {
      const picture = PICTURES[query.get('name') ?? ''];
      return picture && drawPoster(picture);
    },
    '/api/campaign/list': forMember<typeof api.getCampaignListApi>(
      ({ body, headers: { host } }) => {
        const matching = campaigns(host).filter(({ type }) => !body.type || type === body.type);
        return {
          list: pageOf(matching, body.page, body.page_size),
          total: matching.length,
        };
      },
    ),
    '/api/campaign/detail': forMember<typeof api.getCampaignDetailApi>(
      ({ body, headers: { host } }) => {
        const campaign = campaigns(host).find(({ id }) => id === body.id);
        return { detail: campaign && { ...campaign, type: String(campaign.type) } };
      },
    ),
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
