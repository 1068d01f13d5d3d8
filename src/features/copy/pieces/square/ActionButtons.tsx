import { Pressable, Text, View, type ImageSourcePropType } from 'react-native';

import circleBarDark from '@/assets/images/copy/circle-bar-dark.png';
import circleBar from '@/assets/images/copy/circle-bar.png';
import shareDark from '@/assets/images/copy/share-dark.png';
import share from '@/assets/images/copy/share.png';
import userClockDark from '@/assets/images/copy/user-clock-dark.png';
import userClock from '@/assets/images/copy/user-clock.png';
import { useLoaded } from '@/components/lists/useLoaded';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { Skeleton, SkeletonBlock } from '@/components/ui/Skeleton';
import { ThemeImage } from '@/components/widgets/ThemeImage';
import type { FollowType } from '@/core/pendingNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { askToSignIn } from '../gate/askToSignIn';

interface ActionButtonItem {
  label: string;
  onPress: () => void;
}

interface ActionButtonsProps {
  /** The tab of the copy hub to which a visitor comes back after the sign-in. */
  followType: FollowType;
  copies: ActionButtonItem;
  releases: ActionButtonItem;
  /** Shown to members who earn on copies of others. */
  shares: ActionButtonItem;
  /** Asks the server whether they do. */
  isShareOrInvite: () => Promise<{ data: unknown }>;
}

/** Lead to what the member copies, publishes and earns of a product. */
export function ActionButtons({
  followType,
  copies,
  releases,
  shares,
  isShareOrInvite,
}: ActionButtonsProps) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { data: hasShares, status } = useLoaded(isLoggedIn ? [] : null, isShareOrInvite);

  const signIn = () => askToSignIn({ screen: 'followTradePage', params: { type: followType } });
  const ifSignedIn = (item: ActionButtonItem) => ({
    ...item,
    onPress: isLoggedIn ? item.onPress : () => void signIn(),
  });

  return (
    <View className="flex-row gap-2 px-3 py-3">
      {status === 'loading' ? (
        <>
          <Placeholder />
          <Placeholder />
        </>
      ) : (
        <>
          <Tile {...ifSignedIn(copies)} lightImage={userClock} darkImage={userClockDark} />
          <Tile {...ifSignedIn(releases)} lightImage={circleBar} darkImage={circleBarDark} />
          {Boolean(hasShares) && <Tile {...shares} lightImage={share} darkImage={shareDark} />}
        </>
      )}
    </View>
  );
}

interface TileProps extends ActionButtonItem {
  lightImage: ImageSourcePropType;
  darkImage: ImageSourcePropType;
}

// Long words need the whole width on narrow phones: there is none beside the picture or at the sides.
const TILE = 'flex-1 items-center gap-1.5 rounded-lg py-2';

const Tile = ({ label, onPress, ...images }: TileProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    className={`${TILE} bg-background-50 active:opacity-70`}
  >
    <ThemeImage {...images} style={{ width: 20, height: 20 }} />
    <Text maxFontSizeMultiplier={CONTROL_TEXT_SCALE} className="text-center text-xs text-text-950">
      {/* Two words around a slash would be cut anywhere on a narrow phone. */}
      {label.replace('/', '/\u200B')}
    </Text>
  </Pressable>
);

const Placeholder = () => (
  <Skeleton className={`${TILE} bg-background-50`}>
    <SkeletonBlock className="size-5 bg-background-200" />
    <SkeletonBlock className="h-3 w-16 bg-background-200" />
  </Skeleton>
);
