import { useImperativeHandle, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';

import { InviteGroupList, type InviteGroupListProps } from './InviteGroupList';

export interface InviteGroupSelectorRef {
  open: () => void;
  close: () => void;
}

interface InviteGroupSelectorProps extends InviteGroupListProps {
  ref: Ref<InviteGroupSelectorRef>;
}

/** The sheet in which a member picks the group that new customers are invited to. */
export function InviteGroupSelector({ ref, onSelect, ...list }: InviteGroupSelectorProps) {
  const { t } = useTranslation('panelIb');
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  useImperativeHandle(ref, () => ({ open: () => setOpen(true), close }));

  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={close}
      title={t('inviteGroupSelection')}
      snapPoints={[60]}
    >
      <InviteGroupList
        onSelect={(group) => {
          close();
          onSelect(group);
        }}
        {...list}
      />
    </CustomActionsheet>
  );
}
