import type { MyCustomerFilters } from '@/shared/customers/myCustomerPayload';

/** What the search field finds. */
export type CustomerSearch = Required<Pick<MyCustomerFilters, 'searchType' | 'searchValue'>>;

/** What else narrows the list. */
export type CustomerFilter = Required<Omit<MyCustomerFilters, keyof CustomerSearch>>;

export const NO_SEARCH: CustomerSearch = { searchType: 'customerId', searchValue: '' };

export const NO_FILTER: CustomerFilter = {
  country: '',
  userType: '',
  ibStatus: '',
  kycStatus: '',
  depositStatus: '',
  registerStartDate: '',
  registerEndDate: '',
  lastTradeStartDate: '',
  lastTradeEndDate: '',
};

/** The days that a file of customers is about: of the last trade, unless only those of registration are set. */
export const exportTargetOf = (filter: MyCustomerFilters): 'register' | 'lastTrade' =>
  !filter.lastTradeStartDate &&
  !filter.lastTradeEndDate &&
  (filter.registerStartDate || filter.registerEndDate)
    ? 'register'
    : 'lastTrade';
