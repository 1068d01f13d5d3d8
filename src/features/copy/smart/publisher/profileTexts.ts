import type { TFunction } from 'i18next';

import { parseFollowEditRate } from '../../pieces/editRate';
import type { ProfileTexts } from '../../pieces/publish/ProfileFields';

type Translate = TFunction<'qelRelease'>;

/** What both forms say of a signal's profile. */
export const profileTexts = (t: Translate, editRate: string | undefined): ProfileTexts => ({
  name: t('editSignal.form.signalName'),
  enterName: t('editSignal.placeholders.enterSignalName'),
  desc: t('editSignal.form.signalDescription'),
  enterDesc: t('editSignal.placeholders.enterDescription'),
  photo: t('editSignal.form.signalPhoto'),
  editRate: t('editSignal.hints.descriptionLimit', { ...parseFollowEditRate(editRate) }),
});

export const missingProfileTexts = (t: Translate) => ({
  name: t('editSignal.errors.enterSignalName'),
  desc: t('editSignal.errors.enterDescription'),
  photo: t('editSignal.errors.selectSignalPhoto'),
});
