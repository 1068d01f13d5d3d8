/** What members write to the support about, over and over, and what it answers. */
export interface Topic {
  urgency: number;
  type: number;
  content: string;
  answer: string;
  orderNo?: string;
  hasPicture?: boolean;
}

export const TOPICS: Topic[] = [
  {
    urgency: 3,
    type: 1,
    orderNo: 'D20260412001',
    content: 'My bank transfer left my account two days ago and has not been credited yet.',
    answer: 'We have found your transfer. It is with our bank and will be credited today.',
    hasPicture: true,
  },
  {
    urgency: 2,
    type: 2,
    orderNo: '400021',
    content:
      'My stop loss on gold was filled 40 points below its price. Could you check the quotes?',
    answer:
      'The price opened with a gap after the news, so the order was filled at the next quote.',
    hasPicture: true,
  },
  {
    urgency: 1,
    type: 3,
    content: 'How can I raise the leverage of my account from 200 to 400?',
    answer: 'Please choose it in the account’s settings. It holds as soon as no position is open.',
  },
  {
    urgency: 2,
    type: 1,
    content: 'Which documents do you need before I can withdraw to another bank?',
    answer: 'A statement of that bank from the last three months, with your name on it.',
  },
  {
    urgency: 1,
    type: 4,
    content: 'The monthly report shows the deals of June twice.',
    answer: 'Thank you, that was our mistake. The report has been corrected.',
  },
];

export const URGENCIES = [
  { value: 1, time: '一般', label: 'Normal' },
  { value: 2, time: '紧急', label: 'Urgent' },
  { value: 3, time: '非常紧急', label: 'Very urgent' },
];

export const TYPES = [
  { value: 1, label: 'Deposits and withdrawals' },
  { value: 2, label: 'Trading' },
  { value: 3, label: 'Accounts' },
  { value: 4, label: 'Other' },
];

/** How many there are of each status, oldest first: several pages, and one that is just full. */
export const SEEDED = [
  { status: 9, count: 25 },
  { status: 1, count: 10 },
  { status: 0, count: 12 },
];

/** A phone's screenshot of a chart. */
export async function drawScreenshot(): Promise<Buffer> {
  const { Resvg } = await import('@resvg/resvg-js');
  const candles = [60, 72, 55, 48, 66, 80, 92, 78, 110, 128, 118, 140].map((y, index) => {
    const colour = index % 3 === 1 ? '#ED0A34' : '#0DC268';
    const x = 14 + index * 18;
    return `<path d="M${x + 5} ${y}v60" stroke="${colour}"/><rect x="${x}" y="${y + 12}" width="10" height="34" fill="${colour}"/>`;
  });
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" width="240" height="320">' +
    '<rect width="240" height="320" fill="#18191D"/><rect width="240" height="36" fill="#282B33"/>' +
    `${candles.join('')}<path d="M0 170h240" stroke="#E77828" stroke-dasharray="5 4"/>` +
    '<rect x="16" y="268" width="208" height="34" rx="8" fill="#154FFC"/></svg>';
  return Buffer.from(new Resvg(svg).render().asPng());
}
