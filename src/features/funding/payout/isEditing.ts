import type { ParamsRead } from '@/core/navigation/routeParams';

/** Without the record of an account there is none to change: the form adds another one. */
export const isEditing = ({ isEdit, editData }: ParamsRead<'currencyWallet'>): boolean =>
  Boolean(isEdit && editData?.id);
