import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { QrCode } from '@/components/media/QrCode';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Icon } from '@/components/theme/Icon';
import { Copy } from '@/components/widgets/Copy';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { Loading } from '@/components/widgets/Loading';
import { withColon } from '@/core/format/withColon';
import { Toast } from '@/core/toast';
import { usePictureSaving } from '@/shared/files/usePictureSaving';
import type { InviteGroupKey } from '@/shared/invitations/inviteGroups';
import {
  InviteGroupSelector,
  type InviteGroupSelectorRef,
} from '@/shared/invitations/InviteGroupSelector';
import { useInvitation } from '@/shared/invitations/useInvitation';

const QR_SIZE = 200;

/** The start and the end of a link, by which members know it again. */
export const shortLink = (link: string): string =>
  link.length > 14 ? `${link.slice(0, 11)}...${link.slice(-3)}` : link;

interface InviteCustomerSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** The group that was chosen last. */
  group: InviteGroupKey | undefined;
  onGroup: (group: InviteGroupKey) => void;
}

/** The link, the code and the picture with which customers open accounts in one of the broker's groups. */
export function InviteCustomerSheet({
  isOpen,
  onClose,
  group: chosen,
  onGroup,
}: InviteCustomerSheetProps) {
  const { t } = useTranslation('panelIb');
  const { list, group, code, link, status, reload } = useInvitation(chosen);
  const selector = useRef<InviteGroupSelectorRef>(null);
  const { view, isSaving, save } = usePictureSaving('invitation.png', t('copyFailed'));
  const lines = [
    { label: t('inviteLink'), value: link, text: shortLink(link) },
    { label: t('inviteCode'), value: code, text: code },
  ];
  return (
    <>
      <CustomActionsheet isOpen={isOpen} onClose={onClose} title={t('inviteCustomer')}>
        {status === 'loading' && <Loading />}
        {status === 'failed' && <LoadFailedView onRetry={reload} />}
        {list && (
          <SheetScrollView contentContainerClassName="gap-4 py-4">
            <View className="gap-1 rounded-lg bg-background-50 p-3">
              <Text className="text-xs text-text-600">{t('customerGroup')}</Text>
              <Pressable
                role="button"
                onPress={() => selector.current?.open()}
                className="min-h-10 flex-row items-center justify-between gap-2 active:opacity-70"
              >
                <Text className="shrink text-sm text-info-500">
                  {group?.name ?? t('selectCustomerGroup')}
                </Text>
                <Icon name="Arrow-Right" size={16} className="text-info-500 rtl:-scale-x-100" />
              </Pressable>
            </View>
            <View className="gap-3 rounded-lg bg-background-50 p-3">
              {lines.map(({ label, value, text }) => (
                <View key={label} className="min-h-8 flex-row items-center justify-between gap-3">
                  <Text className="min-w-0 shrink text-sm text-text-900">
                    {withColon(label)} {text}
                  </Text>
                  <Copy
                    value={value}
                    iconSize={16}
                    disabled={!value}
                    onCopy={() => Toast.success(t('copySuccess'))}
                    onError={() => Toast.error(t('copyFailed'))}
                  />
                </View>
              ))}
            </View>
            {link !== '' && (
              <View className="self-center rounded-lg border border-border-200 bg-white p-2">
                <QrCode ref={view} text={link} label={t('inviteLink')} size={QR_SIZE} />
              </View>
            )}
            <DebounceButton
              text={t('saveQRCode')}
              loading={isSaving}
              disabled={!link}
              onPress={() => void save()}
            />
          </SheetScrollView>
        )}
      </CustomActionsheet>
      <InviteGroupSelector
        ref={selector}
        initialSelectData={list}
        selected={group}
        onSelect={({ server_id, tag }) => onGroup({ server_id, tag })}
      />
    </>
  );
}
