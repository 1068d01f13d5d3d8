/*
 * Lists the broker's applications as cards that unfold to show groups, state, time and remark. A
 * rejected one also offers to apply again: its button opens a question about that application, and
 * confirming it sends the request. The page around the list reloads it on changes of the same
 * 'groupApplication' kind, so this screen doesn't refresh anything itself.
 */
import { useTranslation } from 'react-i18next';

import { useUnfolded } from '@/components/lists/useUnfolded';
import { useOpening } from '@/components/sheets/useOpening';
import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import { getAlletRecordList, getApplyReset, type GroupAllotRecord } from '@/core/api/ibInvitesApi';
import { formatDates } from '@/core/format/date';
import { orDash } from '@/core/format/orDash';
import { withColon } from '@/core/format/withColon';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import { MemberActionConfirm } from '../pieces/MemberActionConfirm';
import { useTypedList } from '../pieces/useTypedList';

import { ExpandableCard } from './ExpandableCard';
import { GroupsPage } from './GroupsPage';
import { groupLines, spaced } from './groupTexts';

/**
 * Shared by the state badge and the button for applying again, so that both go by the same status.
 */
const REJECTED = -1;

/** How far an application has come; nothing for a state that the app doesn't know. */
function ApplicationState({ status }: Pick<GroupAllotRecord, 'status'>) {
  const { t } = useTranslation('ibCustomer', { keyPrefix: 'allotRecordPage' });
  // Compared as a number, so that "9" and 9 lead to the same badge.
  switch (Number(status)) {
    case 0:
      return <StatusBadge tone="warning" glyph="kyc_none" text={t('statusPending')} />;
    case REJECTED:
      return <StatusBadge tone="error" glyph="error" text={t('statusRejected')} />;
    case 9:
      return <StatusBadge tone="success" glyph="kyc_success" text={t('statusApproved')} />;
    // A status without a case, such as 5, or one that isn't a number and becomes NaN, shows no
    // badge, while the row's title stays.
    default:
      return null;
  }
}

/** What the broker has applied for, and what became of it. */
export default function ApplicationsScreen() {
  const { t } = useTranslation('ibCustomer');
  // Gives both the list and the props of the search above it; the search is passed on with only a
  // placeholder added.
  const { list, search } = useTypedList({
    load: getAlletRecordList,
    idOf: ({ id }: GroupAllotRecord) => id,
    pageSize: 20,
  });
  // Unfolding goes by the place that renderItem receives, not by the application's id, so both
  // calls in a card must be given the same place.
  const { isOpen, toggle } = useUnfolded(list);
  // Carries the application that was pressed to the confirmation, which is rendered once for the
  // whole list and only when there is a subject.
  const question = useOpening<GroupAllotRecord>();
  const { isChanging, change } = useRecordChange('groupApplication');
  // Changes run under the application's id, and isChanging asks with that id, so only the pressed
  // card shows a spinner and disables its button while the others stay usable. The name goes into
  // about next to the title, to tell several running changes apart.
  const reapply = ({ id, name }: GroupAllotRecord) =>
    change(id, {
      about: [t('allotRecordPage.reapplyOpenGroupTitle'), name],
      // Only the id is sent; the groups and the member shown in the question are there for the
      // user to read.
      send: () => getApplyReset({ id }),
      doneText: t('allotRecordPage.reapplySuccess'),
      unanswered: t('noAnswer'),
    });
  return (
    <>
      <GroupsPage
        title={t('allotRecordPage.title')}
        addText={t('allotRecordPage.add')}
        search={{ ...search, placeholder: t('allotRecordPage.searchPlaceholder') }}
        list={list}
        renderItem={(application, place) => (
          <ExpandableCard
            title={application.name}
            lines={[
              orDash`${withColon(t('fields.id'))} ${application.member_id}`,
              orDash`${withColon(t('fields.email'))} ${application.email}`,
            ]}
            isOpen={isOpen(place)}
            onToggle={() => toggle(place)}
            details={[
              {
                title: t('allotRecordPage.applyOpenGroup'),
                value: groupLines(application.apply_group),
              },
              { title: t('allotRecordPage.status'), value: <ApplicationState {...application} /> },
              {
                title: t('allotRecordPage.createTime'),
                value: formatDates(application.create_time),
              },
              {
                title: t('allotRecordPage.remark'),
                value: spaced(application.content) || '--',
              },
            ]}
          >
            {Number(application.status) === REJECTED && (
              <Button
                variant="link"
                className="h-9"
                disabled={isChanging(application.id)}
                onPress={() => question.open(application)}
              >
                {isChanging(application.id) && <ButtonSpinner />}
                <ButtonText className="text-sm text-primary-500">
                  {t('allotRecordPage.reapply')}
                </ButtonText>
              </Button>
            )}
          </ExpandableCard>
        )}
      />
      {question.subject && (
        <MemberActionConfirm
          isOpen={question.isOpen}
          onClose={question.close}
          title={t('allotRecordPage.reapplyOpenGroupTitle')}
          name={question.subject.name}
          memberId={question.subject.member_id}
          groups={spaced(question.subject.apply_group)}
          onConfirm={() => void reapply(question.subject!)}
        />
      )}
    </>
  );
}
