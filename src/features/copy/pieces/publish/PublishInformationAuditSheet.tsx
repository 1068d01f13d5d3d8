import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';
import { Footer } from '@/components/page/Footer';
import { FormSection } from '@/components/page/FormSection';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Button, ButtonText } from '@/components/ui/Button';
import { cn } from '@/components/ui/cn';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { ReviewBand } from '@/components/widgets/ReviewBand';

import {
  getPublishAuditDescription,
  getPublishAuditDisplayName,
  getPublishAuditPhoto,
  getPublishAuditRejectReason,
  getPublishAuditSignalType,
  type PublishAudit,
  type PublishedRecord,
} from './publishAudit';

interface PublishInformationAuditSheetProps extends AuditProps {
  isOpen: boolean;
  onClose: () => void;
}

interface AuditProps {
  audit: PublishAudit;
  data: PublishedRecord;
  /** Investors reach some products in one way alone. */
  hasType?: boolean;
  /** Both together: what was rejected can be withdrawn or sent anew. */
  onWithdraw?: () => void;
  onModify?: () => void;
  isWithdrawing?: boolean;
}

/** What a review says of a product, and what its publisher can do about that. */
export function PublishInformationAuditSheet({
  isOpen,
  onClose,
  ...props
}: PublishInformationAuditSheetProps) {
  const { t } = useTranslation('followTrade');
  return (
    <FormSheet isOpen={isOpen} onClose={onClose} title={t(props.audit.titleKey)}>
      <SheetScrollView contentContainerClassName="px-4 pt-3">
        <Profile {...props} />
      </SheetScrollView>
      <Footer className="px-4">
        <Actions {...props} isOpen={isOpen} onClose={onClose} />
      </Footer>
    </FormSheet>
  );
}

function Profile({ audit, data, hasType = true }: AuditProps) {
  const { t } = useTranslation('followTrade', { keyPrefix: 'informationAudit' });
  const { t: message } = useTranslation('followTrade');
  const photo = getPublishAuditPhoto(data);
  return (
    <>
      <ReviewBand
        tone={audit.status === 'rejected' ? 'error' : 'neutral'}
        className={cn('mb-4 rounded-lg', audit.status === 'pending' && 'bg-background-50')}
      >
        {message(audit.messageKey, { reason: getPublishAuditRejectReason(audit) })}
      </ReviewBand>
      <FormSection title={t('fields.signalName')}>
        <Value>{getPublishAuditDisplayName(data)}</Value>
      </FormSection>
      {hasType && (
        <FormSection title={t('fields.signalType')}>
          <RadioInlineGroup
            options={[
              { label: t('signalType.social'), value: 1 },
              { label: t('signalType.private'), value: 0 },
            ]}
            value={getPublishAuditSignalType(data) === 1 ? 1 : 0}
          />
        </FormSection>
      )}
      <FormSection title={t('fields.signalDescription')}>
        <Value>{getPublishAuditDescription(data)}</Value>
      </FormSection>
      <FormSection title={t('fields.signalPhoto')}>
        {photo ? (
          <AvatarImage uri={photo} width={104} height={104} style={{ borderRadius: 8 }} />
        ) : (
          <View className="size-[104px] items-center justify-center rounded-lg bg-background-100">
            <Text className="text-text-500">-</Text>
          </View>
        )}
      </FormSection>
    </>
  );
}

const Value = ({ children }: { children: string }) => (
  <Text className="rounded-lg bg-background-50 p-3 text-sm text-text-900">{children}</Text>
);

function Actions({
  audit,
  onWithdraw,
  onModify,
  isWithdrawing = false,
  isOpen,
  onClose,
}: PublishInformationAuditSheetProps) {
  const { t } = useTranslation('followTrade', { keyPrefix: 'informationAudit' });
  const [isAsking, setAsking] = useState(false);
  if (audit.status !== 'rejected' || !onWithdraw || !onModify) {
    return <DebounceButton text={t('actions.gotIt')} onPress={onClose} />;
  }
  const what = audit.isUpdate ? 'Modification' : 'Publish';
  return (
    <View className="flex-row gap-3">
      <Button
        variant="outline"
        disabled={isWithdrawing}
        className="h-12 shrink grow px-3"
        onPress={() => setAsking(true)}
      >
        <ButtonText>{t(`actions.cancel${what}`)}</ButtonText>
      </Button>
      <DebounceButton
        text={t('actions.modify')}
        disabled={isWithdrawing}
        onPress={onModify}
        className="w-auto grow"
      />
      <ActionsheetSuccess
        isOpen={isAsking && isOpen}
        title={t(`cancel${what}Confirm.title`)}
        label={t(`cancel${what}Confirm.message`)}
        leftButtonText={t(`cancel${what}Confirm.cancel`)}
        rightButtonText={t(`cancel${what}Confirm.confirm`)}
        rightButtonLoading={isWithdrawing}
        onCancel={() => setAsking(false)}
        onConfirm={onWithdraw}
      />
    </View>
  );
}
