import { useTranslation } from 'react-i18next';

import identityPicture from '@/assets/images/assets/tips-1.png';
import fundPasswordPicture from '@/assets/images/assets/tips2.png';
import accountPicture from '@/assets/images/assets/tips3.png';
import depositPicture from '@/assets/images/assets/tips4.png';
import { GuideDialog, type ControlPlace, type GuideStep } from '@/components/dialogs/GuideDialog';
import { useFooterRoom } from '@/components/page/Footer';

import {
  AccountButtons,
  ContinueButton,
  DEPOSIT_TILE_EDGE,
  DepositTile,
  FundPasswordRow,
} from './controls';
import { GUIDE_PAGE, useGuide } from './useGuide';

const { IDENTITY, FUND_PASSWORD, ACCOUNT, DEPOSIT, END } = GUIDE_PAGE;

interface KycGuideModalProps {
  currentStep: 1 | 2 | 3 | 4;
  /** Where in the window stands what the step points at: the control itself, or its upper edge alone. */
  contentTopOffset?: number;
  controlPlace?: ControlPlace;
}

/** One step of the guide for newcomers, on the screen where the step is done. */
export function KycGuideModal({
  currentStep,
  contentTopOffset = 0,
  controlPlace = { top: contentTopOffset },
}: KycGuideModalProps) {
  const { t } = useTranslation('home');
  const { page, go, close } = useGuide(currentStep === 2 ? 'securityCenter' : 'home');
  const footerRoom = useFooterRoom();

  const steps: Record<typeof currentStep, GuideStep & { below?: number }> = {
    1: {
      title: t('kycGuideModal.title'),
      label: t('kycGuideModal.content'),
      picture: identityPicture,
      control: <ContinueButton />,
      below: 32,
      onNext: () => go(FUND_PASSWORD),
    },
    2: {
      title: `2. ${t('securityCenterDialog.title')}`,
      label: t('securityCenterDialog.content'),
      picture: fundPasswordPicture,
      control: <FundPasswordRow />,
      below: 0,
      onBack: () => go(IDENTITY),
      onNext: () => go(ACCOUNT),
    },
    3: {
      title: t('accountGuideDialog.title'),
      label: t('accountGuideDialog.content'),
      picture: accountPicture,
      control: <AccountButtons />,
      onBack: () => go(FUND_PASSWORD),
      onNext: () => go(DEPOSIT),
    },
    4: {
      title: t('depositAlertDialog.title'),
      label: t('depositAlertDialog.content'),
      picture: depositPicture,
      control: <DepositTile />,
      below: -DEPOSIT_TILE_EDGE,
      onBack: () => go(ACCOUNT),
      onNext: () => go(END),
      doneText: t('depositAlertDialog.complete'),
    },
  };
  const { below, ...step } = steps[currentStep];
  return (
    <GuideDialog
      step={page === String(currentStep) ? step : undefined}
      number={currentStep}
      count={4}
      // The account sheet has its buttons in a footer.
      place={
        below === undefined
          ? { bottom: footerRoom }
          : { ...controlPlace, top: controlPlace.top + below }
      }
      onClose={close}
    />
  );
}
