import { useTranslation } from 'react-i18next';

import { editQelSignal } from '@/core/api/smartCopyPublisherApi';
import { appEvents } from '@/core/events';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { useSettling } from '@/shared/changes/useSettling';

import { FOLLOW_TRADE_CHECK_CONTENT_KEYS } from '../../pieces/contentReview';
import { EditProduct } from '../../pieces/publish/EditProduct';
import { findMissingProfile } from '../../pieces/publish/profile';
import { useReviewedForm } from '../../pieces/publish/useReviewedForm';

import { missingProfileTexts, profileTexts } from './profileTexts';
import { findRelease, hasProfile, type SmartProfile } from './release';
import { SmartSignalType } from './SmartSignalType';

/** Changes what a signal says of itself. */
export default function EditSignalScreen() {
  const { t } = useTranslation('qelRelease');
  const { params } = useAppRoute('qelEditSignal');
  const settle = useSettling();
  const texts = profileTexts(t, params.qel_edit_rate);

  const review = useReviewedForm<SmartProfile>({
    initial: {
      name: params.strategy_name ?? '',
      desc: params.description ?? '',
      photo: params.profile_photo ?? '',
      isOvert: params.is_overt === 0 ? 0 : 1,
    },
    check: (profile) => findMissingProfile(profile, missingProfileTexts(t)),
    scene: 'intelligent_follow',
    keys: FOLLOW_TRADE_CHECK_CONTENT_KEYS.intelligentEdit,
    titles: texts,
    async send(profile, check_content_result) {
      const { uuid } = params;
      const edit = editQelSignal({
        uuid,
        name: profile.name,
        description: profile.desc,
        profile_photo: profile.photo,
        is_overt: profile.isOvert,
        check_content_result,
        // An edit leaves the shares alone.
        share1_value: 0,
        share2_value: 0,
        commission_value: [],
      });
      await settle(edit, async () => {
        const release = await findRelease((one) => one.uuid === uuid);
        return release !== undefined && hasProfile(release, profile);
      });
      appEvents.emit('qelRelease:refresh');
    },
    doneText: () => t('editSignal.messages.editSuccess'),
    place: t('myRelease.title'),
  });

  return (
    <EditProduct
      texts={{
        ...texts,
        title: t('editSignal.title'),
        hint: t('editSignal.hints.descriptionFooter'),
        submit: t('editSignal.buttons.submit'),
      }}
      rejectReason={params.reject_reason}
      review={review}
    >
      <SmartSignalType
        value={review.form.values.isOvert}
        onChange={(isOvert) => review.form.set({ isOvert })}
      />
    </EditProduct>
  );
}
