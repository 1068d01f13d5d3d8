/** The faces that members may choose from: the colours of background, skin, hair and clothes. */
const FACES: [background: string, skin: string, hair: string, clothes: string][] = [
  ['#DBE4FE', '#F2C9A1', '#3B2A20', '#154FFC'],
  ['#CAFFE8', '#8D5A3B', '#1D1410', '#0B6E4F'],
  ['#FFE7D5', '#F7D7BB', '#B4551A', '#D7751F'],
  ['#FEE2E2', '#C68B5E', '#2A1B14', '#B91C36'],
  ['#C7EBFC', '#F2C9A1', '#E0B04C', '#075A83'],
  ['#EDE4FF', '#6E4429', '#14100E', '#5B33B8'],
  ['#F2F1F1', '#F7D7BB', '#8C8D8D', '#282B33'],
  ['#FFF3C9', '#C68B5E', '#5A3320', '#824417'],
  ['#D9F3EF', '#F7D7BB', '#6E2F1A', '#206F49'],
  ['#FCE0F0', '#8D5A3B', '#2A1B14', '#A8327A'],
  ['#DCDDE1', '#F2C9A1', '#14100E', '#4F525A'],
  ['#E3EDC9', '#6E4429', '#3B2A20', '#5E7A1F'],
];

export const AVATARS = FACES.map((_, index) => String(index + 1));

export const AVATAR_PATH = '/member/avatar';

export const avatarAddress = (host: string | undefined, name: string | number): string =>
  `http://${host}${AVATAR_PATH}?name=${name}`;

const SHORT_HAIR = 'M27 44c-3-36 49-36 46 0-4-8-9-12-14-13-9 4-24 3-32 13z';
const LONG_HAIR = 'M25 70c-8-62 58-62 50 0-6 2-9-2-9-24-12 0-22-4-27-10-4 4-4 10-5 34z';

/** A PNG picture, which phones can show too. */
export async function drawAvatar(name: string): Promise<Buffer | undefined> {
  const face = FACES[Number(name) - 1];
  if (!face) return undefined;
  const [background, skin, hair, clothes] = face;
  const { Resvg } = await import('@resvg/resvg-js');
  const isLong = Number(name) % 2 === 0;
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><rect width="100" height="100" fill="${background}"/>` +
    `<path d="M14 100c2-22 18-28 36-28s34 6 36 28z" fill="${clothes}"/><path d="M42 60h16v16q-8 7-16 0z" fill="${skin}"/>` +
    `<ellipse cx="50" cy="46" rx="19" ry="23" fill="${skin}"/><path d="${isLong ? LONG_HAIR : SHORT_HAIR}" fill="${hair}"/>` +
    `<g fill="#282B33"><circle cx="42" cy="48" r="2"/><circle cx="58" cy="48" r="2"/></g>` +
    `<path d="M43 57q7 6 14 0" stroke="#282B33" stroke-width="2" stroke-linecap="round" fill="none"/></svg>`;
  return new Resvg(svg, { fitTo: { mode: 'width', value: 176 } }).render().asPng();
}
