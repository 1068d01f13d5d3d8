import { useState } from 'react';

import { lastDays } from '@/components/forms/dateRange';
import { DateRangeButton } from '@/components/forms/DateRangeButton';
import { exportMyMembersAll, getMyMembersAll } from '@/core/api/ibCustomersApi';
import {
  applyMyCustomerDateRangeSelection,
  buildMyCustomerExportPayload,
  buildMyCustomerPayload,
} from '@/shared/customers/myCustomerPayload';
import { FilterActionsheetHeader } from '@/shared/exports/FilterActionsheetHeader';
import { ReportExportSheets } from '@/shared/exports/ReportExportSheets';
import { useReportExport } from '@/shared/exports/useReportExport';

import { Group } from '../Group';

/** A list of customers that can be exported, at most 31 days at once. */
export function ExportsSection() {
  const [range, setRange] = useState(() => lastDays(60));
  const { isExporting, start, sheets } = useReportExport({
    filters: applyMyCustomerDateRangeSelection({}, 'register', range.start, range.end),
    send: (filters) => exportMyMembersAll(buildMyCustomerExportPayload(filters)),
    count: (filters) => getMyMembersAll(buildMyCustomerPayload(filters), { isBackground: true }),
    rangeOf: ({ registerStartDate = '', registerEndDate = '' }) => ({
      startDate: registerStartDate,
      endDate: registerEndDate,
    }),
    withRange: (filters, { startDate, endDate }) =>
      applyMyCustomerDateRangeSelection(filters, 'register', startDate, endDate),
    maxExportDays: 31,
  });
  return (
    <Group title="Report">
      <FilterActionsheetHeader
        title="Customers"
        exportLabel="Export"
        onExport={start}
        exporting={isExporting}
      />
      <DateRangeButton range={range} onChange={setRange} placeholder="All days" />
      <ReportExportSheets sheets={sheets} timeFieldLabel="Registered" />
    </Group>
  );
}
