import { useRef } from 'react';
import { useTranslation } from 'react-i18next';

import { Field } from '@/components/forms/Field';
import { PickerTrigger } from '@/components/forms/picker/PickerTrigger';
import type { Loaded } from '@/components/lists/useLoaded';
import type { InviteUrlInfo } from '@/core/api/memberReferralApi';
import type { InviteGroup } from '@/shared/invitations/inviteGroups';
import {
  InviteGroupSelector,
  type InviteGroupSelectorRef,
} from '@/shared/invitations/InviteGroupSelector';

interface InviteGroupFieldProps {
  source: Loaded<InviteUrlInfo>;
  group: InviteGroup | undefined;
  onChange: (group: InviteGroup) => void;
}

/** The group that visitors of the partner's page are invited to. */
export function InviteGroupField({ source, group, onChange }: InviteGroupFieldProps) {
  const { t } = useTranslation('minePublicize');
  const selector = useRef<InviteGroupSelectorRef>(null);
  return (
    <Field title={t('inviteGroup')}>
      <PickerTrigger
        label={t('inviteGroup')}
        text={group?.name ?? t('select')}
        hasChoice={group !== undefined}
        loading={source.status === 'loading'}
        disabled={!group}
        onPress={() => selector.current?.open()}
      />
      <InviteGroupSelector
        ref={selector}
        initialSelectData={source.data?.invite_list}
        selected={group}
        onSelect={onChange}
      />
    </Field>
  );
}
