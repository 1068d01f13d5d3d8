import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text } from 'react-native';

import { TextBox } from '@/components/forms/Field';
import { useForm } from '@/components/forms/useForm';
import { Footer } from '@/components/page/Footer';
import { FormSheet } from '@/components/sheets/FormSheet';
import { Icon } from '@/components/theme/Icon';
import { Spinner } from '@/components/ui/Spinner';
import { Checkbox } from '@/components/widgets/Checkbox';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { getMyPammLopa, signLpoa } from '@/core/api/pammHoldingsApi';
import { Toast } from '@/core/toast';
import { AgreementDocument } from '@/shared/agreements/AgreementDocument';
import { useRecordChange } from '@/shared/changes/useRecordChange';
import { downloadPDF } from '@/shared/files/downloadPDF';
import { useDelivery } from '@/shared/files/useDelivery';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

interface AttorneySheetProps {
  /** The product's. */
  uuid: string;
  /** The blank document. */
  url: string;
  isOpen: boolean;
  onClose: () => void;
  onSigned: () => void;
}

/** Has the member sign the power of attorney that lets a manager trade for them. */
export function AttorneySheet({ uuid, url, isOpen, onClose, onSigned }: AttorneySheetProps) {
  const { t } = useTranslation('pamm');
  const { t: agreements } = useTranslation('contractAgreement');
  const member = useAppSelector(selectUserInfo);
  const { isDelivering, deliver } = useDelivery();
  const signing = useRecordChange('powerOfAttorney');
  const { values, set, isBusy, submit } = useForm({
    initial: { agrees: signing.isChanging(uuid) },
    // What an earlier sheet has sent counts for this one too.
    submit: () =>
      signing.outcomeOf(uuid) ??
      signing.change(uuid, {
        about: [t('agreementModal.title')],
        send: () => signLpoa({ uuid }),
        isMade: async () => Boolean((await getMyPammLopa({ uuid })).data.lpoa_url),
        doneText: agreements('details.signSuccess'),
        refused: t('agreementModal.messages.signFailed'),
        notMadeText: t('agreementModal.messages.signFailed'),
        place: t('pammDetail.title'),
      }),
    onDone() {
      // Whoever has closed the sheet meanwhile does not want to go on.
      if (!isOpen) return;
      onClose();
      onSigned();
    },
  });
  const join = useEffectEvent(() => {
    if (signing.isChanging(uuid)) submit();
  });
  useEffect(() => join(), []);

  return (
    <FormSheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('agreementModal.title')}
      snapPoints={[85]}
    >
      <AgreementDocument url={url} label={t('agreementModal.title')} />
      <Footer className="gap-3 px-4">
        <Pressable
          role="button"
          disabled={isDelivering}
          hitSlop={12}
          onPress={() =>
            void deliver((delivery) =>
              downloadPDF(url, t, `PAMM_Agreement_${Date.now()}.pdf`, delivery),
            )
          }
          className="flex-row items-center gap-1.5 self-start active:opacity-70"
        >
          {isDelivering ? <Spinner /> : <Icon name="file" size={16} className="text-primary-600" />}
          <Text className="text-sm text-primary-600">
            {t('agreementModal.labels.downloadTerms')}
          </Text>
        </Pressable>
        <TextBox isLocked value={member?.nickname ?? ''} aria-label={t('agreementModal.title')} />
        <Checkbox checked={values.agrees} onPress={() => set({ agrees: !values.agrees })}>
          <Text className="shrink text-xs text-text-700">
            {t('agreementModal.messages.agreeTermsText')}
          </Text>
        </Checkbox>
        <DebounceButton
          text={t('agreementModal.actions.agreeTerms')}
          debounceDelay={500}
          loading={isBusy}
          onPress={() => {
            if (values.agrees) submit();
            else Toast.error(t('agreementModal.messages.pleaseAgreeFirst'));
          }}
        />
      </Footer>
    </FormSheet>
  );
}
