import type { CustomerManager } from '@/core/api/customerManagerApi';

/** Who has looked after the member for longest. */
export const getEarliestData = (
  managers: readonly CustomerManager[],
): CustomerManager | undefined =>
  managers.reduce<CustomerManager | undefined>(
    (earliest, manager) =>
      earliest && Number(earliest.create_time) <= Number(manager.create_time) ? earliest : manager,
    undefined,
  );
