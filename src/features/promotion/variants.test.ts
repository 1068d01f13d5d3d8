import {
  buildDedupedLangOptions,
  buildSizeOptions,
  canonicalLangOptionValue,
  findLandingPreviewRow,
  isImageMediaUrl,
  readSize,
  resolveLandingPageUrl,
  resolveMaterialPreviewSrc,
  startingFormat,
} from './variants';

test.each([
  ['https://a.example/banner.PNG ', true],
  ['https://a.example/banner.jpeg?v=2', true],
  ['banner.svg#top', true],
  ['https://a.example/pngs', false],
  ['https://a.example/a.png/page', false],
  ['', false],
])('%j is a picture: %s', (address, isPicture) => expect(isImageMediaUrl(address)).toBe(isPicture));

test('takes the first address that is there, and no picture for a page', () => {
  const material = { uuid: '1', src: ' ', cover: ' c.png ', download_src: 'd.png', href: 'h' };
  expect(resolveMaterialPreviewSrc(material)).toBe('c.png');
  expect(resolveLandingPageUrl(material)).toBe('h');
  expect(resolveLandingPageUrl({ uuid: '1', src: 'page' })).toBe('');
});

const variants = [
  { uuid: 'a', size: '728x90', lang: 'EN' },
  { uuid: 'b', size: '300x250', lang: ' en ', src: 'b.png' },
  { uuid: 'c', size: '300x250', lang: 'Fr', src: 'c.png' },
  { uuid: 'd', size: '', lang: ' ' },
];

test('offers each size and language once, however the language is written', () => {
  expect(buildDedupedLangOptions(variants).map(({ value }) => value)).toEqual(['EN', 'Fr']);
  expect(buildSizeOptions(variants).map(({ value }) => value)).toEqual(['728x90', '300x250']);
  expect(canonicalLangOptionValue(variants, 'en')).toBe('EN');
  expect(canonicalLangOptionValue(variants, ' De')).toBe('De');
  expect(canonicalLangOptionValue(variants, ' ')).toBe('');
});

test.each([
  ['its own format', 'c', 'c', { size: '300x250', language: 'Fr' }],
  ['the first size and what is spoken there', 'd', 'd', { size: '728x90', language: 'EN' }],
  ['that of the first picture', 'gone', 'b', { size: '300x250', language: 'EN' }],
])('a material opens in %s', (_, opened, anchored, format) => {
  const anchor = findLandingPreviewRow(variants, opened);
  expect(anchor?.uuid).toBe(anchored);
  expect(startingFormat(variants, anchor)).toEqual(format);
});

test.each([
  ['728x90', '728', '90'],
  ['728X90', '', ''],
  ['widex90', '', '90'],
  ['', '', ''],
])('%j is %s wide and %s high', (size, ...sides) => expect(readSize(size)).toEqual(sides));
