import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import type { ControlPlace } from '@/components/dialogs/GuideDialog';
import { PAGE_SOURCE } from '@/core/trading/constants';
import { Placed } from '@/shared/guide/Placed';
import { useAppSelector } from '@/store/hooks';
import { selectAccountLoginId, selectAccountServerId } from '@/store/slice/AccountSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { BannerCarousel } from './BannerCarousel';
import { Dashboard } from './Dashboard';
import { HomeAccountCard } from './HomeAccountCard';
import { TabMenu } from './TabMenu';

/** What the first-login guide needs of the cards that it speaks of. */
export interface GuidedCards {
  /** Its step about the verification is open, which a card of its own stands for. */
  isAtVerification: boolean;
  /** Its step about deposits is open, which needs the card of the account also before there is one. */
  isAtDeposit: boolean;
  /** Tell where in the window these stand. */
  onVerificationPlaced: (top: number) => void;
  onDepositPlaced: (place: ControlPlace) => void;
}

interface HomeCardsProps {
  /** Counts how often the tab was reloaded. */
  reloads: number;
  guide?: GuidedCards;
}

/**
 * Another number for each member and account that the cards have been for. The first account of a
 * sign-in belongs to it: it arrives a little later.
 */
function useOwnerCount(): number {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const server = useAppSelector(selectAccountServerId);
  const login = useAppSelector(selectAccountLoginId);
  const account = Number(login) ? `${server}/${login}` : '';
  const [owner, setOwner] = useState({ isLoggedIn, account, count: 0 });
  if (owner.isLoggedIn !== isLoggedIn || owner.account !== account) {
    const isNew = owner.isLoggedIn !== isLoggedIn || owner.account !== '';
    setOwner({ isLoggedIn, account, count: owner.count + Number(isNew) });
  }
  return owner.count;
}

/** What stands above the quotes. For another owner or in another language it starts and loads anew. */
export function HomeCards(props: HomeCardsProps) {
  const { i18n } = useTranslation();
  return (
    <Cards
      key={[useOwnerCount(), i18n.language, props.guide?.isAtVerification].join()}
      {...props}
    />
  );
}

function Cards({ reloads, guide }: HomeCardsProps) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const hasAccount = Number(useAppSelector(selectAccountLoginId)) !== 0 && isLoggedIn;
  const depositButton = useRef<View>(null);
  const cards = (
    <View className="gap-2 px-3">
      {hasAccount && guide?.isAtVerification && (
        <Placed onPlaced={guide.onVerificationPlaced}>
          <VerificationHint />
        </Placed>
      )}
      <Dashboard />
      {(hasAccount || guide?.isAtDeposit) && (
        <Placed of={depositButton} onPlaced={(_top, place) => guide?.onDepositPlaced(place)}>
          <HomeAccountCard pageSource={PAGE_SOURCE.QUOTES} depositRef={depositButton} />
        </Placed>
      )}
      <TabMenu />
      {isLoggedIn && <BannerCarousel reloads={reloads} />}
    </View>
  );
  return (
    <View className="pt-1">
      {/* Without an account, the button of the first card leads to the verification. */}
      <Placed onPlaced={hasAccount ? undefined : guide?.onVerificationPlaced}>{cards}</Placed>
    </View>
  );
}

function VerificationHint() {
  const { t } = useTranslation('home', { keyPrefix: 'kycGuideBlock' });
  return (
    // The guide lays its button over the end.
    <View className="gap-0.5 rounded-lg bg-primary-50 p-3 pe-28">
      <Text className="text-base font-semibold text-text-950">{t('title')}</Text>
      <Text className="text-xs text-text-700">{t('content')}</Text>
    </View>
  );
}
