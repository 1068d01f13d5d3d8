import type { TFunction } from 'i18next';

import { parsePammEditRate } from '../../pieces/editRate';
import type { ProfileTexts } from '../../pieces/publish/ProfileFields';

type Translate = TFunction<'pamm'>;

/** What both forms say of a product's profile. */
export const profileTexts = (t: Translate, editRate: string | undefined): ProfileTexts => ({
  name: t('editPamm.labels.pammName'),
  enterName: t('editPamm.placeholders.enterPammName'),
  desc: t('editPamm.labels.strategyIntroduction'),
  enterDesc: t('editPamm.placeholders.enterStrategyIntroduction'),
  photo: t('editPamm.labels.pammPhoto'),
  editRate: t('editPamm.hints.descriptionLimit', { ...parsePammEditRate(editRate) }),
});

export const missingProfileTexts = (t: Translate) => ({
  name: t('editPamm.validation.pammNameRequired'),
  desc: t('editPamm.validation.strategyIntroductionRequired'),
  photo: t('editPamm.validation.pammPhotoRequired'),
});
