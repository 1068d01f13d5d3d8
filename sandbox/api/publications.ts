import type * as api from '../../src/core/api/contentApi';
import { coverAddress, COVER_PATH, drawCover, escapeTwice, monthBefore } from '../editorial';
import { DAY } from '../market/clock';
import { forMember, pageOf, type Family } from '../reply';

const HOUR = DAY / 24;

/** What the editors announce each month: what it is called, its summary and its text. */
const SERIES: [title: string, description: string, content: string][] = [
  [
    'Trading hours over the holidays',
    'Some markets close early and liquidity is thin. Check your open positions and your free margin before the break.',
    `<p>Some markets close early. Orders that are open <strong>stay open</strong>, and prices can jump when trading resumes.</p>
<table>
  <tr><th>Market</th><th>Closes</th><th>Opens</th></tr>
  <tr><td>Forex &amp; metals</td><td>24th, 18:00</td><td>26th, 00:00</td></tr>
  <tr><td>Indices</td><td>24th, 17:00</td><td>27th, 01:00</td></tr>
</table>`,
  ],
  [
    'Swap rates',
    'The rates for positions that are held overnight have been set for the month.',
    `<p>Positions held at 00:00 server time pay or receive a swap; on Wednesdays it counts <em>three times</em>.</p>
<ul><li>EURUSD: long -6.2, short 2.1 points</li><li>XAUUSD: long -31.5, short 14.8 points</li></ul>`,
  ],
  [
    'Scheduled maintenance of the trading servers, the member area and the deposit channels on the first weekend',
    '',
    `<h3>What you will notice</h3>
<ol><li>Trading is closed from Saturday 06:00 to 10:00.</li><li>Deposits arrive after the maintenance.</li></ol>
<p>Nothing has to be done on your side.</p>`,
  ],
  [
    'Dividend adjustments of index CFDs',
    'On the ex-dividend day, long positions are credited and short positions are charged.',
    `<p>The amount is the dividend in index points, times the size of the position.</p>
<blockquote>Adjustments are booked at the end of the trading day.</blockquote>`,
  ],
];
const MONTHS = 7;

/** Articles that no list shows; their text stands there as it is. */
const NOTICES: Record<string, api.ArticleDetail | undefined> = {
  501: {
    title: 'Before you transfer',
    content: escapeTwice(`
<p>Transfer from an account in <strong>your own name</strong>. Money from anybody else is sent back, less the banks' fees.</p>
<p>Give your member ID as the reference, and upload the bank's receipt here.</p>
<table>
  <tr><th>Transfer in</th><th>Arrives after</th></tr>
  <tr><td>USD</td><td>1 working day</td></tr>
  <tr><td>Other currencies</td><td>3 working days</td></tr>
</table>`),
  },
};

/** What is published on each day, in turn, with the figure before, the expected and the actual one. */
const EVENTS: [
  country: string,
  currency: string,
  rank: number | string,
  title: string,
  prev: string,
  expected: string,
  actual: string,
][] = [
  ['United States', 'USD', 5, 'Nonfarm Payrolls', '139K', '150K', '147K'],
  ['Germany', 'EUR', 3, 'Ifo Business Climate', '87.5', '88.0', '88.4'],
  [
    'Japan',
    'JPY',
    '4',
    'Consumer Price Index excluding fresh food (year on year)',
    '3.6%',
    '3.4%',
    '3.3%',
  ],
  ['United Kingdom', 'GBP', 5, 'Bank of England interest rate decision', '4.25%', '4.00%', '4.00%'],
  ['China', 'CNH', 2, 'Industrial production (year on year)', '5.8%', '5.6%', '6.1%'],
  ['Ivory Coast', 'XOF', 1, 'Consumer Price Index (month on month)', '0.1%', '0.2%', '0.2%'],
  ['Canada', 'CAD', 3, 'Retail sales (month on month)', '-0.3%', '0.4%', '0.6%'],
  ['Australia', 'AUD', 4, 'Unemployment rate', '4.1%', '4.1%', '4.3%'],
  ['Switzerland', 'CHF', 2, 'Trade balance', '4.98B', '5.10B', '5.77B'],
];
const EVENTS_A_DAY = 4;
const DAYS_BACK = 12;
const DAYS_AHEAD = 3;

const dayText = (time: number): string => new Date(time).toISOString().slice(0, 10);

/** From the last day that is planned back to the first. */
function calendarAt(now: number): api.EconomicCalendarEvent[] {
  return Array.from({ length: DAYS_BACK + 1 + DAYS_AHEAD }, (_, row) => DAYS_AHEAD - row).flatMap(
    (days) => {
      const time = now + days * DAY;
      const first = Math.floor(time / DAY) * EVENTS_A_DAY;
      return Array.from({ length: EVENTS_A_DAY }, (_, index) => {
        const id = first + index;
        const [country, currency, rank, title, prev, predictive_value, actual] =
          EVENTS[id % EVENTS.length]!;
        const pub_value = days > 0 ? '--' : actual;
        const day = dayText(time);
        return { id, country, currency, rank, title, prev, predictive_value, pub_value, day };
      });
    },
  );
}

export const createPublicationHandlers: Family = () => {
  const start = Date.now();
  const announcements = Array.from({ length: MONTHS * SERIES.length }, (_, index) => {
    const month = Math.floor(index / SERIES.length);
    const [title, description, content] = SERIES[index % SERIES.length]!;
    return {
      id: 900 - index,
      title: `${title}: ${monthBefore(month)}`,
      description,
      content,
      create_time: Math.floor((start - (index * 171 + 2) * HOUR) / 1000),
    };
  });

  return {
    [COVER_PATH]: ({ query }) => drawCover(Number(query.get('id')) || 0),
    '/api/article/index': forMember<typeof api.getPlatformActivityApi>(({ body }) => ({
      list: pageOf(announcements, body.page, body.page_size),
      total: announcements.length,
    })),
    '/api/article/detail': forMember<typeof api.getArticleDetailApi>(
      ({ body, headers: { host } }) => {
        const article = announcements.find(({ id }) => String(id) === String(body.id));
        if (!article) return NOTICES[body.id] ?? null;
        const { title, create_time, content } = article;
        const closing =
          `<p><img src="${coverAddress(host, article.id)}" alt=""></p>` +
          `<p>Questions? <a href="https://example.com/help">Our help pages</a> have the answers.</p>`;
        return { title, create_time, content: escapeTwice(content + closing) };
      },
    ),
    '/api/article/get_calendar': forMember<typeof api.getCalendarApi>(({ body }) => {
      const { begin_day = '', end_day = '9999' } = body;
      const events = calendarAt(Date.now()).filter(
        ({ day = '' }) => day >= begin_day && day <= end_day,
      );
      return { list: pageOf(events, body.page, body.page_size), total: events.length };
    }),
  };
};
