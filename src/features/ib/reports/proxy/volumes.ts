import type { ParseKeys } from 'i18next';

import type { ProxyReportRow } from '@/core/api/ibReportsApi';

/** A figure in lots, and in millions of dollars where the server knows that. */
interface Volume {
  lots: keyof ProxyReportRow;
  millions?: keyof ProxyReportRow;
}

/** What a member has traded in one way: in all, on cent accounts and on dollar accounts. */
export interface VolumeSegment {
  key: 'grandTotal' | 'mt' | 'pamm' | 'smartCopy';
  title: ParseKeys<'ibReport'>;
  unit: ParseKeys<'ibReport'>;
  rows: readonly (Volume & { label: ParseKeys<'ibReport'>; canCopy: boolean })[];
}

const inLotsAndMillions = (
  key: VolumeSegment['key'],
  title: VolumeSegment['title'],
  total: Volume,
  usc: Volume,
  usd: Volume,
): VolumeSegment => ({
  key,
  title,
  unit: 'proxyDetail.volumeUnitSectionTitleHint',
  rows: [
    { ...total, label: 'proxyDetail.totalVolume', canCopy: false },
    { ...usc, label: 'proxyDetail.uscVolume', canCopy: true },
    { ...usd, label: 'proxyDetail.usdVolume', canCopy: true },
  ],
});

const inLots = (
  key: VolumeSegment['key'],
  title: VolumeSegment['title'],
  total: Volume['lots'],
  usc: Volume['lots'],
  usd: Volume['lots'],
): VolumeSegment => ({
  key,
  title,
  unit: 'proxyDetail.volumeUnitSectionTitleHintLotsOnly',
  rows: [
    { lots: total, label: 'proxyDetail.totalVolumeLots', canCopy: false },
    { lots: usc, label: 'proxyDetail.uscVolumeLots', canCopy: true },
    { lots: usd, label: 'proxyDetail.usdVolumeLots', canCopy: true },
  ],
});

export const PROXY_VOLUME_SEGMENTS: readonly VolumeSegment[] = [
  inLotsAndMillions(
    'grandTotal',
    'proxyDetail.grandTotalVolume',
    { lots: 'all_volume', millions: 'all_usd_amount' },
    { lots: 'all_volume_usc', millions: 'all_usd_amount_usc' },
    { lots: 'all_volume_usd', millions: 'all_usd_amount_usd' },
  ),
  inLotsAndMillions(
    'mt',
    'proxyDetail.mtTradingVolume',
    { lots: 'total_volume_nums', millions: 'total_usd_amount' },
    { lots: 'total_volume_nums_usc', millions: 'total_usd_amount_usc' },
    { lots: 'total_volume_nums_usd', millions: 'total_usd_amount_usd' },
  ),
  inLots(
    'pamm',
    'proxyDetail.pammTradingVolume',
    'pamm_volume',
    'pamm_volume_usc',
    'pamm_volume_usd',
  ),
  inLots(
    'smartCopy',
    'proxyDetail.smartCopyTradingVolume',
    'qel_volume',
    'qel_volume_usc',
    'qel_volume_usd',
  ),
];

/** As the server writes it: 0 is a figure, too. */
const displayBackendVolumeValue = (value: unknown): string =>
  value === undefined || value === null || value === '' ? '--' : String(value);

/** "12.5 lots / 0.31", or the lots alone. */
export function volumeText(row: ProxyReportRow, { lots, millions }: Volume, unit: string): string {
  const amount = displayBackendVolumeValue(row[lots]);
  if (!millions) return amount;
  const withUnit = amount === '--' ? amount : amount + unit;
  return `${withUnit} / ${displayBackendVolumeValue(row[millions])}`;
}
