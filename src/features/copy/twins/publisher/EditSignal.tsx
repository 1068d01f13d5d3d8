import { editFollowSignal } from '@/core/api/followPublisherApi';
import { appEvents } from '@/core/events';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { FOLLOW_TRADE_CHECK_CONTENT_KEYS } from '../../pieces/contentReview';
import { EditProduct } from '../../pieces/publish/EditProduct';
import { findMissingProfile } from '../../pieces/publish/profile';
import { useReviewedForm, type Profile } from '../../pieces/publish/useReviewedForm';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { missingProfileTexts, profileTexts } from './profileTexts';
import { findRelease, hasProfile } from './release';

/** Changes the name, the introduction and the picture of a signal. */
export function EditSignal({ product }: { product: TwinProduct }) {
  const t = useTwinText(product, 'releases');
  const { params } = useAppRoute(product.routes.edit);
  const { api, events, releases, reviewScene } = product;
  const { signal_id: id } = params;
  const renew = () => appEvents.emit(events.releases);
  const texts = profileTexts(t, params.follow_edit_rate);

  const review = useReviewedForm<Profile>({
    subject: id,
    initial: {
      name: params.sign_name ?? '',
      desc: params.desc ?? '',
      photo: params.apply_image ?? '',
    },
    check: (profile) => findMissingProfile(profile, missingProfileTexts(t)),
    scene: reviewScene,
    keys: FOLLOW_TRADE_CHECK_CONTENT_KEYS[releases.reviewKeys.edit],
    titles: texts,
    change: (profile, check_content_result) => ({
      about: [t('editSignalScreen.title'), profile.name],
      send: () => editFollowSignal({ id, ...profile, check_content_result }),
      async isMade() {
        const release = await findRelease(api, id);
        return release !== undefined && hasProfile(release, profile);
      },
      doneText: t('editSignalScreen.messages.editSuccess'),
      place: t('tabs.myRelease'),
      onDone: renew,
      onUnanswered: renew,
    }),
  });

  return (
    <EditProduct
      texts={{
        ...texts,
        title: t('editSignalScreen.title'),
        hint: t('editSignalScreen.hints.sensitiveReview'),
        submit: t('editSignalScreen.buttons.submit'),
      }}
      rejectReason={params.reject_reason}
      review={review}
    />
  );
}
