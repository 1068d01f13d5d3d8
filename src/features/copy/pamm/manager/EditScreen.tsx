import { useTranslation } from 'react-i18next';

import { editPamm, getPammPictures } from '@/core/api/pammPublishApi';
import { useAppNavigation, useAppRoute } from '@/core/navigation/useAppNavigation';

import { FOLLOW_TRADE_CHECK_CONTENT_KEYS } from '../../pieces/contentReview';
import { EditProduct } from '../../pieces/publish/EditProduct';
import { findMissingProfile, hasGotProfile } from '../../pieces/publish/profile';
import { getPublishSignalAudit } from '../../pieces/publish/publishAudit';
import { useReviewedForm, type Profile } from '../../pieces/publish/useReviewedForm';

import { findProduct, renewProducts } from './products';
import { missingProfileTexts, profileTexts } from './profileTexts';
import { sharesOf } from './shares';

/** Changes what a product says of itself. */
export default function EditPamm() {
  const { t } = useTranslation('pamm');
  const { params } = useAppRoute('editPamm');
  const { navigate } = useAppNavigation();
  const { uuid, data: product } = params;
  const texts = profileTexts(t, params.pamm_edit_rate);

  const review = useReviewedForm<Profile>({
    subject: uuid,
    initial: {
      name: product.strategy_name ?? '',
      desc: product.description ?? '',
      photo: product.profile_photo ?? '',
    },
    check: (profile) => findMissingProfile(profile, missingProfileTexts(t)),
    scene: 'pamm',
    keys: FOLLOW_TRADE_CHECK_CONTENT_KEYS.pamm,
    titles: texts,
    change: (profile, check_content_result) => ({
      about: [t('editPamm.title'), profile.name],
      send: () =>
        editPamm({
          uuid,
          name: profile.name,
          description: profile.desc,
          profile_photo: profile.photo,
          check_content_result,
          ...sharesOf(product),
        }),
      async isMade() {
        const found = await findProduct((one) => one.uuid === uuid);
        return found !== undefined && hasGotProfile(found, getPublishSignalAudit(found), profile);
      },
      doneText: t('editPamm.messages.editSuccess'),
      place: t('releasePamm.title'),
      onDone: renewProducts,
      onUnanswered: renewProducts,
    }),
    // The product's own screen shows it as it was, and closes too.
    leave: () => navigate('releasePamm'),
  });

  return (
    <EditProduct
      texts={{
        ...texts,
        title: t('editPamm.title'),
        hint: t('editPamm.hints.sensitiveReview'),
        submit: t('editPamm.labels.submit'),
      }}
      rejectReason={params.reject_reason || product.information_audit?.refuse_reason}
      loadPhotos={getPammPictures}
      review={review}
    />
  );
}
