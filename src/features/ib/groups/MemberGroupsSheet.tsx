/*
 * Loads the groups that can be given to one member, ticks those the member has, and saves the new
 * selection. Until the user changes something, the selection is worked out from the names passed
 * in; from then on it is the user's own. A successful save first tells the caller the new names
 * and then closes the sheet, while a failed one leaves it open with the selection intact.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';

import avatar from '@/assets/images/mine/defualt-avatar.png';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { useLoaded } from '@/components/lists/useLoaded';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Loading } from '@/components/widgets/Loading';
import { getOpenGroupList, getOpenGroupSave, type OpenGroupMember } from '@/core/api/ibInvitesApi';
import { Toast } from '@/core/toast';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import { GroupedMultiSelect } from './GroupedMultiSelect';
import { optionsNamed, readMemberGroups } from './memberGroups';

interface MemberGroupsSheetProps {
  isOpen: boolean;
  onClose: () => void;
  member: OpenGroupMember;
  /** The names of the groups that the member has. */
  groups: readonly string[];
  /** Given the names of the member's groups once they have been saved. */
  onSaved: (member: OpenGroupMember, names: string[]) => void;
}

/** Sets the groups in which a member may open accounts. */
export function MemberGroupsSheet({
  isOpen,
  onClose,
  member,
  groups,
  onSaved,
}: MemberGroupsSheetProps) {
  const { t } = useTranslation(['ibCustomer', 'common']);
  // The member's number is the loader's key and also its argument, so the options belong to this
  // member.
  const source = useLoaded([member.member_id], ([member_id]) => getOpenGroupList({ member_id }));
  // Before an answer has come, the empty list keeps the reading below working; the picker itself
  // is rendered only once there is data.
  const { options, exchangeNames } = readMemberGroups(source.data ?? []);
  // Undefined means untouched, which is not the same as an empty selection.
  const [choice, choose] = useState<string[]>();
  // Derived on each render and not stored at the start, because the options arrive later than the
  // first one. Since ?? passes over undefined but not over an empty array, unticking everything
  // stays unticked and doesn't bring the member's groups back.
  const chosen = choice ?? optionsNamed(options, groups).map(({ value }) => value);
  const { isChanging, change } = useRecordChange('memberGroups');

  async function save(): Promise<void> {
    // An empty selection is refused before any request, so this sheet can change a member's groups
    // but not take them all away.
    if (chosen.length === 0) return Toast.error(t('accountOpen.checkTip'));
    // Turns the values back into options, since the request needs their values and the caller
    // their labels. A value that no option has is dropped.
    const given = options.filter(({ value }) => chosen.includes(value));
    const { member_id } = member;
    const isSaved = await change(member_id, {
      send: () =>
        getOpenGroupSave({ member_id, from_invent_code: given.map(({ value }) => value) }),
      doneText: t('accountOpen.saveSuccess'),
      reason: t('accountOpen.saveFailed'),
      unanswered: t('noAnswer'),
      // Options may share a label, for example on two servers, and the Set leaves each name once:
      // A, A and B are passed on as A and B.
      onDone: () => onSaved(member, [...new Set(given.map(({ label }) => label))]),
    });
    // Closes only after success, so the user can try again without choosing anew.
    if (isSaved) onClose();
  }

  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('accountOpen.editGroup')}
      snapPoints={[95]}
    >
      <View className="flex-row items-center gap-3 py-3">
        <Image source={avatar} className="size-11 rounded-full" />
        <View className="min-w-0 flex-1 gap-0.5">
          <Text numberOfLines={1} className="text-sm font-semibold text-text-900">
            {member.realname || '--'}
          </Text>
          <Text className="text-xs text-text-600">
            {t('common:scheTips.email')} {member.email || '--'}
          </Text>
          <Text className="text-xs text-text-600">
            {t('common:scheTips.superiorName')} {member.parent_realname || '--'}
          </Text>
        </View>
      </View>
      {!source.data && source.status === 'loading' && <Loading />}
      {!source.data && source.status === 'failed' && <LoadFailedView onRetry={source.reload} />}
      {source.data && (
        <GroupedMultiSelect
          options={options}
          exchangeNames={exchangeNames}
          value={chosen}
          onChange={choose}
          confirmText={t('accountOpen.comfirm')}
          isBusy={isChanging(member.member_id)}
          onConfirm={() => void save()}
        />
      )}
    </CustomActionsheet>
  );
}
