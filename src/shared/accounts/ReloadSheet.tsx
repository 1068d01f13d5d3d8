import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { useLoaded } from '@/components/lists/useLoaded';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { getExtServerListes, reloadAccount } from '@/core/api/accountApi';
import { getToastMessages } from '@/core/texts';
import { Toast } from '@/core/toast';
import type { Numeric } from '@/core/trading/types';

import type { AccountSheetProps } from './accountSheets';
import { ChoiceField } from './ChoiceField';
import { createKeptState } from './keptState';
import { reloadAccounts } from './useAccountLists';

/** The node chosen last, until an account was reached through it. */
const useKeptNode = createKeptState<Numeric | null>(null);

/** Connects an account at another broker anew, through a server of the member's choice. */
export function ReloadSheet({ account, isOpen, onClose }: AccountSheetProps<'reload'>) {
  const { t } = useTranslation('accountManage');
  const { data: options = [], status, reload } = useLoaded([], getExtServerListes);
  const [node, keepNode] = useKeptNode();
  const chosen = options.find(({ value }) => value === node);

  const { errors, isBusy, submit } = useForm({
    initial: { node: '' },
    check: () => ({ node: chosen ? undefined : t('pleaseSelectServer') }),
    async submit() {
      const { data } = await reloadAccount({ id: account.id, node_id: chosen?.value ?? '' });
      if (!data) {
        Toast.error(getToastMessages().SYSTEM_BUSY);
        return false;
      }
      keepNode(null);
      Toast.success(t('reloadAccountListSuccess'));
      reloadAccounts('external');
      return true;
    },
    onDone(isReloaded) {
      if (isReloaded && isOpen) onClose();
    },
  });

  return (
    <FormSheet isOpen={isOpen} onClose={onClose} title={t('reloadAccountTitle')}>
      <SheetForm submitText={t('confirm')} isBusy={isBusy} onSubmit={submit}>
        <ChoiceField
          label={t('assignServer')}
          title={t('assignServer')}
          choice={{ options, chosen, status, reload, pick: ({ value }) => keepNode(value) }}
          error={errors.node}
        />
      </SheetForm>
    </FormSheet>
  );
}
