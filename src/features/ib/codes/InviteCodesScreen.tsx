import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { PagedList } from '@/components/lists/PagedList';
import { rowNow } from '@/components/lists/rowKeys';
import { Page } from '@/components/page/Page';
import { useOpening } from '@/components/sheets/useOpening';
import { getInviteList, type InviteCode } from '@/core/api/ibInvitesApi';
import { useChangeEnd } from '@/shared/changes/useRecordChange';

import { PeriodSearch } from '../pieces/PeriodSearch';
import { useTypedList } from '../pieces/useTypedList';

import { CodeCard } from './CodeCard';
import { CodePicture } from './CodePicture';
import { canRename } from './codeRules';
import { HiddenCodeSwitch } from './HiddenCodeSwitch';
import { RenameCodeSheet } from './RenameCodeSheet';
import { codeId, useLinkStates } from './useLinkStates';

/** The codes with which the broker invites customers. */
export default function InviteCodesScreen() {
  const { t } = useTranslation('ibCustomer');
  const { list, search } = useTypedList({ load: getInviteList, idOf: codeId });
  const links = useLinkStates();
  useChangeEnd('inviteCode', list.renew);
  /** The links whose pictures are wanted. The first is drawn and handed over, then the next. */
  const [pictures, setPictures] = useState<readonly string[]>([]);
  const renaming = useOpening<InviteCode>();
  const renamed = renaming.subject && rowNow(list, renaming.subject);
  return (
    <Page
      title={t('invite.inviteCodeManage')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <PeriodSearch {...search} placeholder={t('inviteNew.search')} />
      <HiddenCodeSwitch />
      <PagedList
        list={list}
        contentClassName="p-3"
        renderItem={(code) => (
          <CodeCard
            code={code}
            isOn={links.isOn(code)}
            onSwitch={(isOn) => links.change(code, isOn)}
            isSaving={pictures.includes(code.url)}
            onSave={() => setPictures((pictures) => [...pictures, code.url])}
            onEdit={() => renaming.open(code)}
          />
        )}
      />
      {pictures[0] && (
        <CodePicture
          key={pictures[0]}
          link={pictures[0]}
          onDone={() => setPictures(([, ...others]) => others)}
        />
      )}
      {renamed && (
        <RenameCodeSheet
          key={renaming.key}
          // A code gets another name once, and may just have got it.
          isOpen={renaming.isOpen && canRename(renamed)}
          onClose={renaming.close}
          code={renamed}
          onRenamed={list.reload}
        />
      )}
    </Page>
  );
}
