import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { RetryButton } from '@/components/forms/RetryButton';
import { QrCode } from '@/components/media/QrCode';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { Spinner } from '@/components/ui/Spinner';
import { Card } from '@/components/widgets/Card';
import { usePictureSaving } from '@/shared/files/usePictureSaving';
import type { InviteGroupKey } from '@/shared/invitations/inviteGroups';
import {
  InviteGroupSelector,
  type InviteGroupSelectorRef,
} from '@/shared/invitations/InviteGroupSelector';
import { useInvitation } from '@/shared/invitations/useInvitation';

import { CopyRow } from './CopyRow';

const QR_SIZE = 150;

/** The member's invitation as a link, a code and a picture to scan. */
export function InviteCommission() {
  const { t } = useTranslation('rakeBack');
  const [chosen, setChosen] = useState<InviteGroupKey>();
  const { list, servers, group, code, link, status, reload } = useInvitation(chosen);
  const selector = useRef<InviteGroupSelectorRef>(null);
  const { view, isSaving, save } = usePictureSaving('invitation.png', t('copyError'));

  return (
    <Card size="sm" className="gap-4">
      {servers.some(({ groups }) => groups.length > 0) && (
        <Pressable
          role="button"
          onPress={() => selector.current?.open()}
          className="min-h-11 flex-row items-center justify-between gap-2 rounded-lg bg-background-50 px-3 py-2 active:opacity-70"
        >
          <Text className="shrink text-sm text-text-900">{group?.name ?? t('groupName')}</Text>
          <Icon name="Arrow-down" size={16} className="text-text-500" />
        </Pressable>
      )}
      <CopyRow label={t('link')} value={link} success={t('copySuccess.link')} />
      <CopyRow label={t('inviteCode')} value={code} success={t('copySuccess.code')} />
      <View className="items-center gap-2">
        {link !== '' && (
          <View className="rounded-lg border border-border-200 bg-white p-1">
            <QrCode ref={view} text={link} label={t('link')} size={QR_SIZE} />
          </View>
        )}
        {status === 'loading' && <Spinner />}
        {status === 'failed' && <RetryButton onPress={reload} />}
        <Button
          variant="link"
          className="-mb-2"
          disabled={!link || isSaving}
          onPress={() => void save()}
        >
          <ButtonText className="text-info-500">{t('saveQR')}</ButtonText>
        </Button>
      </View>
      <InviteGroupSelector
        ref={selector}
        initialSelectData={list}
        selected={group}
        onSelect={setChosen}
        onServerChange={(server) => !group && setChosen(server.groups[0])}
      />
    </Card>
  );
}
