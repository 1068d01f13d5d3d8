import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { useOpening } from '@/components/sheets/useOpening';
import { Card } from '@/components/widgets/Card';
import { Copy } from '@/components/widgets/Copy';
import { GlyphButton } from '@/components/widgets/GlyphButton';
import type { ProxyReportRow } from '@/core/api/ibReportsApi';
import { Toast } from '@/core/toast';

import { DetailLink } from '../../pieces/DetailSheet';

import { PROXY_VOLUME_SEGMENTS, volumeText, type VolumeSegment } from './volumes';

interface SegmentProps {
  segment: VolumeSegment;
  row: ProxyReportRow;
  /** Explains the figures. */
  onInfoPress?: () => void;
  /** Leads to the trades behind the total. */
  onTotalPress?: () => void;
}

function Segment({ segment, row, onInfoPress, onTotalPress }: SegmentProps) {
  const { t } = useTranslation(['ibReport', 'common']);
  const title = t(segment.title);
  return (
    <View className="gap-2.5">
      <View className="flex-row flex-wrap items-center justify-between gap-x-2">
        <View className="shrink flex-row items-center">
          <Text className="shrink text-sm font-semibold text-text-900">{title}</Text>
          {onInfoPress && (
            <GlyphButton
              glyph="kyc_none"
              size={14}
              label={t('proxyDetail.totalVolumeHintTitle')}
              onPress={onInfoPress}
              className="-my-2"
            />
          )}
        </View>
        <Text className="text-xs text-text-600">{t(segment.unit)}</Text>
      </View>
      {segment.rows.map(({ label, canCopy, ...volume }) => {
        const text = volumeText(row, volume, t('proxyDetail.lotsUnitSuffix'));
        return (
          <DetailLink
            key={label}
            label={t(label)}
            onPress={canCopy ? undefined : onTotalPress}
            value={
              <View className="shrink-0 flex-row items-center gap-1.5">
                <Text className="text-sm text-text-900">{text}</Text>
                {canCopy && (
                  <Copy
                    iconSize={16}
                    value={`${title} - ${t(label)}${t(segment.unit)}   ${text}`}
                    onCopy={() => Toast.success(t('common:copiedToClipboard'))}
                  />
                )}
              </View>
            }
          />
        );
      })}
    </View>
  );
}

interface VolumeCardProps {
  row: ProxyReportRow;
  onTradesPress: () => void;
}

/** What a member has traded, in each way. */
export function VolumeCard({ row, onTradesPress }: VolumeCardProps) {
  const { t } = useTranslation('ibReport');
  const info = useOpening();
  return (
    <Card size="sm" className="gap-4">
      {PROXY_VOLUME_SEGMENTS.map((segment, index) => (
        <Fragment key={segment.key}>
          {index > 0 && <View className="h-px bg-border-50" />}
          <Segment
            segment={segment}
            row={row}
            onInfoPress={segment.key === 'grandTotal' ? () => info.open() : undefined}
            onTotalPress={segment.key === 'mt' ? onTradesPress : undefined}
          />
        </Fragment>
      ))}
      <CustomActionsheet
        isOpen={info.isOpen}
        onClose={info.close}
        title={t('proxyDetail.totalVolumeHintTitle')}
      >
        <View className="gap-3 py-4">
          <Text className="text-sm text-text-700">{t('proxyDetail.totalVolumeHintLine1')}</Text>
          <Text className="text-sm text-text-700">{t('proxyDetail.totalVolumeHintLine2')}</Text>
        </View>
      </CustomActionsheet>
    </Card>
  );
}
