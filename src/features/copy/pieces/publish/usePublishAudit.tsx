import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';

import type { PagedListResult } from '@/components/lists/usePagedList';
import type { Id } from '@/core/api/shapes';
import {
  cancelSignalEdit,
  SIGNAL_EDIT_TYPE,
  type SignalEditType,
} from '@/core/api/signalProfileApi';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import { useOpenedRow } from '../useOpenedRow';

import {
  getPublishAuditDisplayName,
  getPublishAuditRejectReason,
  getPublishInformationAudit,
  type PublishAudit,
  type PublishedRecord,
} from './publishAudit';
import { PublishInformationAuditRow } from './PublishInformationAuditRow';
import { PublishInformationAuditSheet } from './PublishInformationAuditSheet';

interface PublishAuditOptions<Row> {
  list: PagedListResult<Row>;
  /** Nothing can be done about a record without one. */
  idOf: (row: Row) => Id | undefined;
  /** The reviews that a card announces. */
  auditsOf: (row: Row) => readonly PublishAudit[];
  editType: SignalEditType;
  cancelPublication: (id: Id, row: Row) => Promise<unknown>;
  isCancelled: (row: Row) => boolean;
  /** Asks the server for a record as it is now. */
  find: (id: Id) => Promise<Row | undefined>;
  /** Where the member sees what became of a withdrawal. */
  place: string;
  onWithdrawn: () => unknown;
  onModify: (row: Row, reason: string) => void;
}

/** The reviews of a publisher's list: what its cards announce, and the sheet behind that. */
export function usePublishAudit<Row extends PublishedRecord>({
  list,
  idOf,
  auditsOf,
  editType,
  cancelPublication,
  isCancelled,
  find,
  place,
  onWithdrawn,
  onModify,
}: PublishAuditOptions<Row>) {
  const { t } = useTranslation('followTrade', { keyPrefix: 'informationAudit' });
  const { isChanging, outcomeOf, change } = useRecordChange(`withdrawal/${editType}`);
  const { row, isOpen, open, close } = useOpenedRow(list, (row) => outcomeOf(idOf(row)));
  const [pressed, setPressed] = useState<PublishAudit>();
  /** The review may have ended since. */
  const current = row && auditsOf(row).find(({ source }) => source === pressed?.source);
  const audit = current ?? pressed;

  async function withdraw(row: Row, { isUpdate }: PublishAudit): Promise<void> {
    const id = idOf(row);
    if (id === undefined) return;
    const common = { place, onDone: onWithdrawn, onUnanswered: onWithdrawn };
    const isDone = await change(
      id,
      isUpdate
        ? {
            ...common,
            about: [t('actions.cancelModification'), getPublishAuditDisplayName(row)],
            send: () => cancelSignalEdit({ signal_id: id, signal_type: editType }),
            isMade: async () => {
              const found = await find(id);
              return found !== undefined && !getPublishInformationAudit(found);
            },
            doneText: t('messages.cancelModificationSuccess'),
            refused: t('messages.cancelModificationFailed'),
          }
        : {
            ...common,
            about: [t('actions.cancelPublish'), getPublishAuditDisplayName(row)],
            send: () => cancelPublication(id, row),
            isMade: async () => {
              const found = await find(id);
              return found !== undefined && isCancelled(found);
            },
            doneText: t('messages.cancelPublishSuccess'),
            refused: t('messages.cancelPublishFailed'),
          },
    );
    if (isDone) close();
  }

  return {
    rowsOf: (row: Row): ReactNode =>
      auditsOf(row).map((audit) => (
        <PublishInformationAuditRow
          key={audit.source}
          audit={audit}
          onPress={() => {
            setPressed(audit);
            open(row);
          }}
        />
      )),
    sheet: row && audit && (
      <PublishInformationAuditSheet
        audit={audit}
        data={row}
        hasType={editType !== SIGNAL_EDIT_TYPE.PAMM}
        isOpen={isOpen && current !== undefined}
        onClose={close}
        isWithdrawing={isChanging(idOf(row))}
        onWithdraw={() => void withdraw(row, audit)}
        onModify={() => {
          if (idOf(row) === undefined) return;
          close();
          onModify(row, getPublishAuditRejectReason(audit));
        }}
      />
    ),
  };
}
