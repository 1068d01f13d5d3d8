/*
 * Lists members with the groups noted for them, one unfolding card each. The hook supplies the
 * rows and the search, and GroupsPage supplies the frame, including the way to apply for more
 * groups. This screen only decides how a row reads.
 */
import { useTranslation } from 'react-i18next';

import { useUnfolded } from '@/components/lists/useUnfolded';
import { getMemberGroupList, type MemberGroup } from '@/core/api/ibInvitesApi';
import { formatDate } from '@/core/format/date';
import { orDash } from '@/core/format/orDash';
import { withColon } from '@/core/format/withColon';

import { useTypedList } from '../pieces/useTypedList';

import { ExpandableCard } from './ExpandableCard';
import { GroupsPage } from './GroupsPage';
import { groupLines } from './groupTexts';

/** The groups that members below the broker may invite to. */
export default function MemberGroupsScreen() {
  const { t } = useTranslation('ibCustomer', { keyPrefix: 'ibGroup' });
  // No page size is given, so the hook's own applies.
  const { list, search } = useTypedList({
    load: getMemberGroupList,
    // The rows have no id of their own here, so the member's number tells them apart, and a member
    // should therefore appear once.
    idOf: ({ member_id }: MemberGroup) => member_id,
  });
  // Open cards are known by their place in the list, which renderItem hands over beside the row.
  const { isOpen, toggle } = useUnfolded(list);
  return (
    <GroupsPage
      title={t('title')}
      addText={t('newAdd')}
      search={{ ...search, placeholder: t('searchText') }}
      list={list}
      renderItem={({ member_id, nickname, email, agent_remark, updated_at }, place) => (
        <ExpandableCard
          title={nickname}
          lines={[
            orDash`${withColon(t('id'))} ${member_id}`,
            orDash`${withColon(t('email'))} ${email}`,
          ]}
          isOpen={isOpen(place)}
          onToggle={() => toggle(place)}
          details={[
            { title: t('fpGroup'), value: groupLines(agent_remark) || '--' },
            { title: t('updateTime'), value: updated_at ? formatDate(updated_at) : '--' },
          ]}
        />
      )}
    />
  );
}
