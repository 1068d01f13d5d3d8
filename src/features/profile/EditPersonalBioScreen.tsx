/*
 * Draws the page on which the member writes a bio and submits it for review. State and rules come
 * from useBioEditor; this page only maps them to a banner, a text field, a submit button and the
 * review dialog.
 */
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { AIOptimizeReviewDialog } from '@/components/forms/AIOptimizeReviewDialog';
import { Textarea } from '@/components/forms/Textarea';
import { FormPage } from '@/components/page/FormPage';
import { FormSection } from '@/components/page/FormSection';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { ReviewBand } from '@/components/widgets/ReviewBand';
import { SubmitRateLimitHint } from '@/components/widgets/SubmitRateLimitHint';

import { BIO_LENGTH, filterRemark } from './profileText';
import { useBioEditor } from './useBioEditor';

/**
 * Keyed by the type of the notice. The page uses these texts in place of the notice's own infoKey,
 * but fills them with the same infoOptions.
 */
const NOTICES = {
  warning: 'editBioReviewPendingInfo',
  error: 'editBioReviewRejectedInfo',
} as const;

export default function EditPersonalBioScreen() {
  const { t } = useTranslation('personalData');
  // isReadOnly locks both the field and the button, whereas a limit locks only the button, so the
  // member can go on writing during the countdown.
  const { text, write, notice, isReadOnly, isBusy, submit, limit, endLimit, dialog } =
    useBioEditor();
  // Without a notice the band stays, in a neutral tone with the general hint. The counter uses
  // text.length, so a character outside the basic plane, such as 𠮷, counts as two of the 200.
  return (
    <FormPage
      title={t('bio')}
      isSending={isBusy}
      banner={
        <ReviewBand tone={notice?.type ?? 'neutral'}>
          {notice ? t(NOTICES[notice.type], notice.infoOptions) : t('bioReviewNotice')}
        </ReviewBand>
      }
      footer={
        <>
          {limit && <SubmitRateLimitHint {...limit} onCountdownEnd={endLimit} className="mb-3" />}
          <DebounceButton
            text={t(isBusy ? 'reviewing' : 'submitForReview')}
            loading={isBusy}
            disabled={isReadOnly || limit !== null}
            onPress={submit}
          />
        </>
      }
    >
      <FormSection title={t('bioLabel')}>
        <Textarea
          className="h-60"
          aria-label={t('bioLabel')}
          placeholder={t('bioInputHint')}
          value={text}
          onChangeText={write}
          filter={filterRemark}
          maxLength={BIO_LENGTH}
          editable={!isReadOnly}
        >
          <Text className="px-3 pb-2 text-end text-xs text-text-500">
            {`${text.length}/${BIO_LENGTH}`}
          </Text>
        </Textarea>
      </FormSection>
      <AIOptimizeReviewDialog {...dialog} />
    </FormPage>
  );
}
