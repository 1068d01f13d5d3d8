import { useTranslation } from 'react-i18next';

import { DateRangeButton } from '@/components/forms/DateRangeButton';
import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';
import { FormSection } from '@/components/page/FormSection';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { ReportExportSheets } from '@/shared/exports/ReportExportSheets';

import type { EarningsExport } from './useEarningsExport';

/** The choice of what a file lists, and what has become of it. */
export function EarningsExportSheets({
  choice,
  choose,
  isOpen,
  close,
  isExporting,
  start,
  sheets,
}: EarningsExport) {
  const { t } = useTranslation('qelRecommend', { keyPrefix: 'downloadExport' });
  return (
    <>
      <FormSheet isOpen={isOpen} onClose={close} title={t('sheetTitle')}>
        <SheetForm
          submitText={t(isExporting ? 'exporting' : 'confirmExport')}
          isBusy={isExporting}
          onSubmit={start}
        >
          <FormSection title={t('type')}>
            <RadioInlineGroup
              direction="wrap"
              options={[
                { value: 3, label: t('all') },
                { value: 1, label: t('share') },
                { value: 2, label: t('recommend') },
              ]}
              value={choice.type}
              onChange={(type) => choose({ type })}
            />
          </FormSection>
          <FormSection title={t('copyStatus')}>
            <RadioInlineGroup
              direction="wrap"
              options={[
                { value: 1, label: t('status.subscribing') },
                { value: 2, label: t('status.stopping') },
                { value: 3, label: t('status.stopped') },
              ]}
              value={choice.m_status}
              onChange={(m_status) => choose({ m_status })}
            />
          </FormSection>
          <FormSection title={t('dateRange')}>
            <DateRangeButton
              range={choice.range}
              onChange={(range) => choose({ range })}
              placeholder={t('datePlaceholder')}
              glyph="calendar"
              className="min-h-12 justify-between rounded-lg border border-border-200 px-3"
            />
          </FormSection>
        </SheetForm>
      </FormSheet>
      <ReportExportSheets
        sheets={sheets}
        downloadCenterRouteName="personalDownloadCenter"
        adjustTimeTitle={t('adjustTimeTitle')}
        timeFieldLabel={t('subscriptionTime')}
      />
    </>
  );
}
