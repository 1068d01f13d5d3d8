import { parseFollowEditRate } from '../../pieces/editRate';
import type { ProfileTexts } from '../../pieces/publish/ProfileFields';
import type { TwinText } from '../texts';

/** What both forms say of a signal's profile. */
export const profileTexts = (
  t: TwinText['releases'],
  editRate: string | undefined,
): ProfileTexts => ({
  name: t('form.signalName'),
  enterName: t('form.placeholders.enterSignalName'),
  desc: t('form.signalDescription'),
  enterDesc: t('form.placeholders.enterDescription'),
  photo: t('form.signalPhoto'),
  editRate: t('editSignalScreen.hints.descriptionLimit', { ...parseFollowEditRate(editRate) }),
});

export const missingProfileTexts = (t: TwinText['releases']) => ({
  name: t('form.validation.enterSignalName'),
  desc: t('form.validation.enterDescription'),
  photo: t('form.validation.selectPhoto'),
});
