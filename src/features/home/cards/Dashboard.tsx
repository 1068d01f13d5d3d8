import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { useGlobalSecurityAlert } from '@/components/dialogs/securityAlert/useGlobalSecurityAlert';
import { useNetworkReturn } from '@/components/hooks/useNetworkReturn';
import { Carousel } from '@/components/media/Carousel';
import { useScreenWidth } from '@/components/page/ScreenRoom';
import { cn } from '@/components/ui/cn';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { CARD_MARGIN, TURNS_AFTER } from './cardLook';
import { DashboardCard } from './DashboardCard';
import {
  hasBegunKyc,
  kycDeadline,
  kycSteps,
  openSteps,
  type DashboardCardId,
} from './dashboardCards';

type Card = Omit<ComponentProps<typeof DashboardCard>, 'hasLargeTitle'> & {
  height: number;
  hasLargeTitle?: boolean;
};

/** The most that fits beside the button in a lower card. */
const SHORT_TEXT = 80;

const StepBars = ({ total, done }: { total: number; done: number }) => (
  <View className="mt-2 flex-row gap-1.5">
    {Array.from({ length: total }, (_, step) => (
      <View
        key={step}
        className={cn('h-1 w-6 rounded-full', step < done ? 'bg-success-500' : 'bg-background-300')}
      />
    ))}
  </View>
);

function useDashboardCards(): (Card & { id: DashboardCardId })[] {
  const { t } = useTranslation('dashboard');
  const { navigate, goToLogin, goToArchive } = useAppNavigation();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { securityConfig: member, updateSecurityVerificationStatus } = useGlobalSecurityAlert();
  const renew = () => {
    if (isLoggedIn) void updateSecurityVerificationStatus();
  };
  usePageLifecycle(renew);
  useNetworkReturn(renew, { loadsOnFocus: true });

  function signAgreement(): void {
    if (!hasBegunKyc(member)) return void globalDialogs.kyc.open();
    navigate('agreementsDetails', {
      status: 1,
      type_text: member.ib_type_text,
      url: member.ib_pdf_url ?? '',
      uuid: member.ib_agreement_uuid ?? '',
    });
  }

  const { total, done, ...left } = kycSteps(member);
  const deadline = t('kycSubtitle', kycDeadline(member));
  const cards: Record<DashboardCardId, Card> = {
    login: {
      title: t('welcomeBackTitle'),
      hasLargeTitle: true,
      text: t('welcomeBackSubtitle'),
      buttonText: t('login'),
      onPress: goToLogin,
      height: 69,
    },
    has_real_mt_account: {
      title: t('openLiveTitle'),
      hasLargeTitle: true,
      text: t('openLiveSubtitle'),
      buttonText: t('openNow'),
      onPress: () => globalDialogs.account.open(),
      height: 69,
    },
    kyc_expired_time: {
      title: t('kycTitle'),
      text: deadline,
      buttonText: t('kycCompleteNow'),
      onPress: goToArchive,
      height: deadline.length > SHORT_TEXT ? 112 : 88,
    },
    kyc_status: {
      title: t('almostDoneTitle'),
      hasLargeTitle: true,
      text: t('almostDoneSteps', left),
      buttonText: done ? t('continue') : t('complete'),
      onPress: goToArchive,
      height: 105,
      children: <StepBars total={total} done={done} />,
    },
    has_ib_apply: {
      title: t('ibTitle'),
      text: t('ibSubtitle'),
      buttonText: t('signNow'),
      onPress: signAgreement,
      height: 105,
    },
  };
  return openSteps(isLoggedIn, member).map((id) => ({ id, ...cards[id] }));
}

/** Leads a newcomer, step by step, to a verified and funded account. */
export function Dashboard() {
  const cards = useDashboardCards();
  const width = useScreenWidth();
  return (
    <Carousel
      items={cards}
      keyOf={({ id }) => id}
      renderItem={({ id, height, hasLargeTitle = false, ...card }) => (
        <DashboardCard hasLargeTitle={hasLargeTitle} {...card} />
      )}
      width={width - 2 * CARD_MARGIN}
      height={Math.max(...cards.map(({ height }) => height))}
      turnsAfter={TURNS_AFTER}
    />
  );
}
