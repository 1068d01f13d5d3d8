import { useTranslation } from 'react-i18next';

import { editQelSignal } from '@/core/api/smartCopyPublisherApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { FOLLOW_TRADE_CHECK_CONTENT_KEYS } from '../../pieces/contentReview';
import { EditProduct } from '../../pieces/publish/EditProduct';
import { findMissingProfile } from '../../pieces/publish/profile';
import { useReviewedForm } from '../../pieces/publish/useReviewedForm';

import { missingProfileTexts, profileTexts } from './profileTexts';
import { findRelease, hasProfile, renewReleases, type SmartProfile } from './release';
import { SmartSignalType } from './SmartSignalType';

/** Changes what a signal says of itself. */
export default function EditSignalScreen() {
  const { t } = useTranslation('qelRelease');
  const { params } = useAppRoute('qelEditSignal');
  const { uuid } = params;
  const texts = profileTexts(t, params.qel_edit_rate);

  const review = useReviewedForm<SmartProfile>({
    subject: uuid,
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
    change: (profile, check_content_result) => ({
      about: [t('editSignal.title'), profile.name],
      send: () =>
        editQelSignal({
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
        }),
      async isMade() {
        const release = await findRelease((one) => one.uuid === uuid);
        return release !== undefined && hasProfile(release, profile);
      },
      doneText: t('editSignal.messages.editSuccess'),
      place: t('myRelease.title'),
      onDone: renewReleases,
      onUnanswered: renewReleases,
    }),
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
