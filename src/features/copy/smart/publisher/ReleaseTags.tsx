import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';

import type { IconName } from '@/components/theme/Icon';
import { StatusBadge, type StatusTone } from '@/components/widgets/StatusBadge';
import type { PublishedSmartCopySignal } from '@/core/api/smartCopyPublisherApi';

import { areMet, type Requirement } from './requirements';

interface ReleaseTagsProps {
  release: PublishedSmartCopySignal;
  listing: readonly Requirement[];
  investing: readonly Requirement[];
  onListing: () => void;
  onInvesting: () => void;
}

/** Whether others can find a signal and copy it. A press tells what that takes. */
export function ReleaseTags({
  release,
  listing,
  investing,
  onListing,
  onInvesting,
}: ReleaseTagsProps) {
  const { t } = useTranslation('qelRelease', { keyPrefix: 'releaseItem.tags' });
  const isSocial = Number(release.is_overt ?? 1) !== 0;
  const isListed = areMet(listing);
  return (
    <>
      <StatusBadge text={t(isSocial ? 'social' : 'private')} tone="info" />
      {areMet(investing) ? (
        <StatusBadge text={t('investable')} tone="success" />
      ) : (
        <TagButton text={t('notInvestable')} tone="error" glyph="kyc_none" onPress={onInvesting} />
      )}
      {isSocial && (
        <TagButton
          text={t(isListed ? 'inSquare' : 'notInSquare')}
          tone={isListed ? 'success' : 'neutral'}
          glyph="kyc_none"
          onPress={onListing}
        />
      )}
    </>
  );
}

interface TagButtonProps {
  text: string;
  tone: StatusTone;
  glyph: IconName;
  onPress: () => void;
}

const TagButton = ({ onPress, ...badge }: TagButtonProps) => (
  <Pressable role="button" hitSlop={10} onPress={onPress} className="active:opacity-70">
    <StatusBadge {...badge} />
  </Pressable>
);
