import { ReportExportLimitExceededSheet } from './ReportExportLimitExceededSheet';
import { ReportExportSubmittedSheet, type DownloadRoute } from './ReportExportSubmittedSheet';
import type { ExportSheets } from './useReportExport';

interface ReportExportSheetsProps {
  /** From `useReportExport`. */
  sheets: ExportSheets;
  downloadCenterRouteName?: DownloadRoute;
  /** Stands over the new range. */
  adjustTimeTitle?: string;
  /** What the days of the report are: of registration, of trading … */
  timeFieldLabel?: string;
}

/** Shows what became of an export. */
export function ReportExportSheets({
  sheets,
  downloadCenterRouteName,
  ...labels
}: ReportExportSheetsProps) {
  const { moduleName, refusal, isOpen, close } = sheets;
  if (refusal) return <ReportExportLimitExceededSheet {...sheets} {...labels} refusal={refusal} />;
  if (moduleName === undefined) return null;
  return (
    <ReportExportSubmittedSheet
      isOpen={isOpen}
      onClose={close}
      moduleName={moduleName}
      downloadCenterRouteName={downloadCenterRouteName}
    />
  );
}
