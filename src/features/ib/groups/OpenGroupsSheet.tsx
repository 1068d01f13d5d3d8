import { useTranslation } from 'react-i18next';

import { GroupedMultiSelect } from '@/components/forms/GroupedMultiSelect';
import type { GroupedOption } from '@/components/forms/picker/groupedOption';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { useLoaded } from '@/components/lists/useLoaded';
import { Loading } from '@/components/widgets/Loading';
import { getOpenGroupList, getOpenGroupSave, type OpenGroupMember } from '@/core/api/ibInvitesApi';
import { Toast } from '@/core/toast';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import { optionsNamed, readOpenGroups } from './openGroups';

interface OpenGroupsSheetProps {
  isOpen: boolean;
  onClose: () => void;
  member: OpenGroupMember;
  /** The names of the groups that the member has. */
  groups: readonly string[];
  /** Given the names of the member's groups once they have been saved. */
  onSaved: (member: OpenGroupMember, names: string[]) => void;
}

/** Sets the groups in which a member may open accounts. */
export function OpenGroupsSheet({
  isOpen,
  onClose,
  member,
  groups,
  onSaved,
}: OpenGroupsSheetProps) {
  const { t } = useTranslation('ibCustomer');
  const source = useLoaded([member.member_id], ([member_id]) => getOpenGroupList({ member_id }));
  const { options, exchangeNames } = readOpenGroups(source.data ?? []);
  const { isChanging, change } = useRecordChange('openGroups');

  async function save(given: readonly GroupedOption[]): Promise<boolean> {
    if (given.length === 0) {
      Toast.error(t('accountOpen.checkTip'));
      return false;
    }
    const { member_id } = member;
    return change(member_id, {
      about: [t('accountOpen.editGroup'), member.realname],
      send: () =>
        getOpenGroupSave({ member_id, from_invent_code: given.map(({ value }) => value) }),
      doneText: t('accountOpen.saveSuccess'),
      reason: t('accountOpen.saveFailed'),
      unanswered: t('noAnswer'),
      onDone: () => onSaved(member, [...new Set(given.map(({ label }) => label))]),
    });
  }

  return (
    <GroupedMultiSelect
      isOpen={isOpen}
      onClose={onClose}
      title={t('accountOpen.editGroup')}
      member={{
        name: member.realname,
        email: member.email,
        superior: member.parent_realname,
      }}
      options={options}
      exchangeNameList={exchangeNames}
      value={optionsNamed(options, groups).map(({ value }) => value)}
      showConfirmButton
      confirmText={t('accountOpen.comfirm')}
      onConfirm={save}
      isBusy={isChanging(member.member_id)}
    >
      {!source.data &&
        (source.status === 'failed' ? <LoadFailedView onRetry={source.reload} /> : <Loading />)}
    </GroupedMultiSelect>
  );
}
