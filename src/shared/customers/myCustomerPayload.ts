import dayjs from 'dayjs';

import { toLatinDigits } from '@/core/format/latinDigits';

/** What a broker's customers are searched by. Every field is a text; days are written "YYYY-MM-DD". */
export interface MyCustomerFilters {
  /** By customer number without one. */
  searchType?: 'customerId' | 'customerName' | 'customerEmail' | 'mtAccount';
  searchValue?: string;
  country?: string;
  userType?: string;
  ibStatus?: string;
  kycStatus?: string;
  depositStatus?: string;
  registerStartDate?: string;
  registerEndDate?: string;
  lastTradeStartDate?: string;
  lastTradeEndDate?: string;
}

interface PayloadOptions {
  includePagination?: boolean;
  page?: number;
  pageSize?: number;
}

const readText = (value?: string): string | undefined => value?.trim() || undefined;

function readNumber(value?: string): number | undefined {
  const number = Number(readText(value) ?? NaN);
  return Number.isFinite(number) ? number : undefined;
}

/** The seconds of the phone's days from the first to the last; a missing day leaves its side open. */
function readPeriod(start?: string, end?: string) {
  const first = dayjs(readText(start) ?? null).startOf('day');
  const last = dayjs(readText(end) ?? null).endOf('day');
  if (!first.isValid() && !last.isValid()) return undefined;
  return {
    start_time: first.isValid() ? first.unix() : undefined,
    end_time: last.isValid() ? last.unix() : undefined,
  };
}

function readSearch({ searchType = 'customerId', searchValue = '' }: MyCustomerFilters) {
  const text = readText(toLatinDigits(searchValue));
  switch (searchType) {
    case 'mtAccount':
      return { loginid: readNumber(text) };
    case 'customerName':
      return { search_name: text };
    case 'customerEmail':
      return { search_email: text };
    default:
      return { search_id: text };
  }
}

/** What the server is asked for; fields without a value are not sent. */
export const buildMyCustomerPayload = (
  filters: MyCustomerFilters = {},
  { includePagination = true, page = 1, pageSize = 10 }: PayloadOptions = {},
) => ({
  ...readSearch(filters),
  country: readText(filters.country),
  user_type: readText(filters.userType),
  ib_status: readNumber(filters.ibStatus),
  kyc_status: readNumber(filters.kycStatus),
  deposit_status: readNumber(filters.depositStatus),
  register_time: readPeriod(filters.registerStartDate, filters.registerEndDate),
  last_trade_time: readPeriod(filters.lastTradeStartDate, filters.lastTradeEndDate),
  ...(includePagination && { page, page_size: pageSize }),
});

export const buildMyCustomerExportPayload = (filters: MyCustomerFilters) =>
  buildMyCustomerPayload(filters, { includePagination: false });

/** The days of registration replace those of the last trade, but not the other way round. */
export const applyMyCustomerDateRangeSelection = (
  filters: MyCustomerFilters,
  target: 'register' | 'lastTrade',
  startDate: string,
  endDate: string,
): MyCustomerFilters =>
  target === 'register'
    ? {
        ...filters,
        registerStartDate: startDate,
        registerEndDate: endDate,
        lastTradeStartDate: '',
        lastTradeEndDate: '',
      }
    : { ...filters, lastTradeStartDate: startDate, lastTradeEndDate: endDate };
