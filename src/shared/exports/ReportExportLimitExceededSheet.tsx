import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { DateRangeButton } from '@/components/forms/DateRangeButton';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Icon, type IconName } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { figuresInOrder } from '@/core/format/figuresInOrder';

import {
  evaluateReportExportLimit,
  formatReportExportCount,
  getReportInclusiveDays,
} from './exportLimits';
import type { ExportSheets } from './useReportExport';

interface ReportExportLimitExceededSheetProps extends ExportSheets {
  refusal: NonNullable<ExportSheets['refusal']>;
  adjustTimeTitle?: string;
  timeFieldLabel?: string;
}

/** Tells which limit an export went beyond, and takes a shorter range for the next. */
export function ReportExportLimitExceededSheet(props: ReportExportLimitExceededSheetProps) {
  const { t } = useTranslation('ibReport');
  const { isOpen, close, refusal, picked, isExporting } = props;
  const { days, exceedsDays } = evaluateReportExportLimit({
    ...(picked ?? refusal.range),
    config: { max_export_days: refusal.maxExportDays },
  });
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={close}
      title={t('exportLimit.title')}
      snapPoints={[85]}
    >
      <SheetScrollView className="flex-1" contentContainerClassName="gap-4 py-4">
        <Notice glyph="warning" className="bg-warning-50 dark:bg-background-warning">
          {t('exportLimit.warning')}
        </Notice>
        <Section title={t('exportLimit.currentConditions')}>
          <Condition refusal={refusal} />
        </Section>
        <Section title={t('exportLimit.adjustSectionTitle')}>
          <Adjustment {...props} days={days} isTooLong={exceedsDays} />
        </Section>
        <Notice glyph="tan" className="bg-background-info">
          {t('exportLimit.infoPrefix')}
          <Text className="font-bold">{t('exportLimit.infoPath')}</Text>
          {t('exportLimit.infoSuffix')}
        </Notice>
      </SheetScrollView>
      <View className="gap-3 pt-3">
        <DebounceButton
          text={t(isExporting ? 'exportLimit.exporting' : 'exportLimit.confirmExport')}
          loading={isExporting}
          disabled={!picked || exceedsDays}
          onPress={props.confirm}
        />
        <Button variant="outline" className="h-12" onPress={close}>
          <ButtonText>{t('exportLimit.return')}</ButtonText>
        </Button>
      </View>
    </CustomActionsheet>
  );
}

/** The condition that was not met. */
function Condition({ refusal }: Pick<ReportExportLimitExceededSheetProps, 'refusal'>) {
  const { t } = useTranslation('ibReport', { keyPrefix: 'exportLimit' });
  const { range, total = NaN, maxTotal, maxExportDays } = refusal;
  const { startDate, endDate } = range;
  const days = getReportInclusiveDays(startDate, endDate);
  const isByRows = refusal.exceeds === 'rows';
  const value = isByRows
    ? formatReportExportCount(total)
    : startDate && endDate && figuresInOrder(startDate + t('rangeSeparator') + endDate);
  const warnings = isByRows
    ? [t('countLimitText', { total: maxTotal.toLocaleString() })]
    : [t('timeLimitText', { days: maxExportDays }), days > 0 && t('daysText', { days })];
  return (
    <View className="flex-row items-start gap-2">
      <Icon name={isByRows ? 'file' : 'calendar'} size={16} className="mt-0.5 text-text-700" />
      <View className="flex-1 flex-row flex-wrap justify-between gap-x-2 gap-y-1">
        <View className="gap-1">
          <Text className="text-sm text-text-900">
            {t(isByRows ? 'estimatedCount' : 'timeRange')}
          </Text>
          {!!value && <Text className="text-xs text-text-700">{value}</Text>}
        </View>
        <View className="ms-auto gap-1">
          {warnings.map(
            (warning) =>
              warning && (
                <Text key={warning} className="text-end text-xs text-warning-500">
                  {warning}
                </Text>
              ),
          )}
        </View>
      </View>
    </View>
  );
}

interface AdjustmentProps extends ReportExportLimitExceededSheetProps {
  days: number;
  isTooLong: boolean;
}

/** The new range, with its days and rows. */
function Adjustment(props: AdjustmentProps) {
  const { t } = useTranslation('ibReport');
  const { refusal, picked, pick, adjustedCountText, isCounting, days, isTooLong } = props;
  const { startDate, endDate } = picked ?? refusal.range;
  return (
    <View className="gap-3">
      <View className="flex-row flex-wrap items-center gap-x-3 gap-y-1">
        <Text className="grow text-sm text-text-900">
          {props.adjustTimeTitle ?? t('tradeFilter.timeRangeTitle')}
        </Text>
        {days > 0 && (
          <Text className={cn('text-xs', isTooLong ? 'text-warning-500' : 'text-success-500')}>
            {t('exportLimit.daysText', { days })}
          </Text>
        )}
        {isCounting && <Spinner size={14} />}
        {!isCounting && !!adjustedCountText && (
          <Text className="text-xs text-warning-500">
            {t('exportLimit.adjustedCountText', { replace: { count: adjustedCountText } })}
          </Text>
        )}
      </View>
      <View className="min-h-12 flex-row items-center gap-3 rounded-lg border border-border-200 p-1.5">
        <Text className="rounded-md bg-background-100 px-3 py-2 text-xs text-text-900">
          {props.timeFieldLabel ?? t('tradeFilter.open')}
        </Text>
        <DateRangeButton
          range={{ start: startDate, end: endDate, label: '' }}
          onChange={({ start, end }) => pick({ startDate: start, endDate: end })}
          placeholder={t('exportLimit.selectTime')}
          joint={t('exportLimit.rangeSeparator').trim()}
          className="flex-1 justify-between"
        />
      </View>
    </View>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View className="gap-2">
      <Text role="heading" className="text-sm font-semibold text-text-900">
        {title}
      </Text>
      <View className="rounded-lg border border-border-100 p-3">{children}</View>
    </View>
  );
}

interface NoticeProps {
  glyph: IconName;
  className: string;
  children: ReactNode;
}

function Notice({ glyph, className, children }: NoticeProps) {
  return (
    <View className={cn('flex-row gap-2 rounded-lg p-3', className)}>
      <Icon name={glyph} size={16} className="mt-0.5 text-text-900" />
      <Text className="flex-1 text-xs leading-5 text-text-900">{children}</Text>
    </View>
  );
}
