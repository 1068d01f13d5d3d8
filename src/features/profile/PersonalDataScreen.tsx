/*
 * Shows the member's own record in rows: avatar, nickname, bio, verification, id and account
 * status. MemberRecord hands the member over, and the inner component draws the rows from it.
 * Avatar and nickname are changed in sheets on top of this page, whereas the bio and a missing
 * verification lead to screens of their own.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { List } from '@/components/lists/List';
import { ListItem } from '@/components/lists/ListItem';
import { Page } from '@/components/page/Page';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { Copy } from '@/components/widgets/Copy';
import { ReviewBand } from '@/components/widgets/ReviewBand';
import { cutText } from '@/core/format/typedText';
import { isVerified } from '@/core/memberStatus';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { Toast } from '@/core/toast';
import type { UserInfo } from '@/core/types';
import { MemberRecord } from '@/shared/security/MemberRecord';

import { AvatarSheet } from './AvatarSheet';
import { NicknameSheet } from './NicknameSheet';
import { getPersonalDataReviewNotice } from './personalDataReviewNotice';
import { useReminderFollowed } from './useReminderFollowed';

/**
 * Only for the row. A nickname may be up to 40 long, and the sheet offers it at that length.
 */
const SHOWN_NICKNAME_LENGTH = 20;

const GOOD = 'text-success-600';
const BAD = 'text-error-500';

/** How the broker knows the member, and the way to change what is theirs to choose. */
export default function PersonalDataScreen() {
  const { t } = useTranslation('personalData');
  // The rows are drawn through a function, so they can count on a member and need no null checks
  // of their own.
  return (
    <Page title={t('title')}>
      <MemberRecord>{(member) => <PersonalData member={member} />}</MemberRecord>
    </Page>
  );
}

function PersonalData({ member }: { member: UserInfo }) {
  const { t } = useTranslation('personalData');
  const { navigate } = useAppNavigation();
  const [isAvatarOpen, setAvatarOpen] = useState(false);
  const [isNicknameOpen, setNicknameOpen] = useState(false);
  // Both sheets are closed, whichever is open, or they would still cover this page when the member
  // comes back to it.
  useReminderFollowed(() => {
    setAvatarOpen(false);
    setNicknameOpen(false);
  });

  // Undefined when there is nothing to tell about the bio, and then no band is drawn.
  const notice = getPersonalDataReviewNotice(member);
  // Number() lets 1 and '1' both pass as normal. A missing status becomes NaN and would read as
  // abnormal, so this must not be drawn for a member who is not known yet.
  const isNormal = Number(member.status) === 1;
  // The bio row can be pressed even while a review is pending; the editor locks itself then. A
  // verified member gets a row without a press or an arrow, since there is nothing left to do. The
  // sheets are mounted even while closed, which lets the avatar sheet load its pictures
  // beforehand.
  return (
    <>
      {notice && (
        <ReviewBand tone={notice.type} title={t(notice.titleKey)} className="mb-3 rounded-lg">
          {t(notice.infoKey, notice.infoOptions)}
        </ReviewBand>
      )}
      <List>
        <ListItem
          leftSlot={<AvatarImage uri={member.avatar} />}
          rightText={t('change')}
          showBorder={false}
          onPress={() => setAvatarOpen(true)}
        />
      </List>
      <List>
        <ListItem
          leftText={t('nickname')}
          rightText={cutText(member.nickname ?? '', SHOWN_NICKNAME_LENGTH)}
          onPress={() => setNicknameOpen(true)}
        />
        <ListItem
          leftText={t('bio')}
          rightText={t(member.remark ? 'bioEdit' : 'bioFill')}
          footer={member.remark}
          onPress={() => navigate('editPersonalBio')}
        />
        {isVerified(member) ? (
          <ListItem
            leftText={t('realNameAuth')}
            rightText={t('authenticated')}
            rightTextClassName={GOOD}
            useRightIcon={false}
          />
        ) : (
          <ListItem
            leftText={t('realNameAuth')}
            rightText={t('unauthenticated')}
            rightTextClassName={BAD}
            onPress={() => navigate('archive')}
          />
        )}
        <ListItem
          leftText={t('userId')}
          rightText={String(member.id)}
          rightSlot={
            <Copy
              value={String(member.id)}
              iconSize={16}
              onError={() => Toast.error(t('copyFailed'))}
            />
          }
          showBorder={false}
        />
      </List>
      <List>
        <ListItem
          leftText={t('accountStatus')}
          rightText={t(isNormal ? 'statusNormal' : 'statusAbnormal')}
          rightTextClassName={isNormal ? GOOD : BAD}
          useRightIcon={false}
        />
        <ListItem
          leftText={t('registerTime')}
          rightText={member.create_time}
          useRightIcon={false}
          showBorder={false}
        />
      </List>
      <AvatarSheet isOpen={isAvatarOpen} onClose={() => setAvatarOpen(false)} />
      <NicknameSheet isOpen={isNicknameOpen} onClose={() => setNicknameOpen(false)} />
    </>
  );
}
