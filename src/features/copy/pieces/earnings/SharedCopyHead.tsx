import { Text, View } from 'react-native';

import { AvatarImage } from '@/components/widgets/AvatarImage';
import { StatusBadge, type StatusTone } from '@/components/widgets/StatusBadge';
import type { Id } from '@/core/api/shapes';
import { orDash } from '@/core/format/orDash';
import type { Numeric } from '@/core/trading/types';

interface Badge {
  text: string;
  tone: StatusTone;
}

/** A copy of somebody whom the member has brought, whichever product it is of. */
export interface SharedCopy {
  copyId: Id;
  name?: string;
  picture?: string;
  /** How the member earns on it: 1 by sharing, 2 by invitation, 3 by both. */
  relation?: Numeric;
  status?: Badge;
  follower: { nickname?: string; avatar?: string };
}

export type RelationTexts = Record<1 | 2 | 3, string>;

const RELATION_TONES: Record<keyof RelationTexts, StatusTone> = {
  1: 'warning',
  2: 'info',
  3: 'primary',
};

const isRelation = (relation: number): relation is keyof RelationTexts =>
  relation in RELATION_TONES;

interface SharedCopyHeadProps {
  copy: SharedCopy;
  relations: RelationTexts;
}

/** What was copied, and how the member earns on it. */
export function SharedCopyHead({ copy, relations }: SharedCopyHeadProps) {
  const relation = Number(copy.relation);
  return (
    <View className="flex-row items-center gap-2">
      <AvatarImage uri={copy.picture} width={40} height={40} />
      <View className="shrink gap-1">
        <Text numberOfLines={2} className="text-sm font-semibold text-text-950">
          {copy.name}
        </Text>
        <View className="flex-row flex-wrap gap-1">
          <StatusBadge text={orDash`ID: ${copy.copyId}`} tone="neutral" />
          {isRelation(relation) && (
            <StatusBadge text={relations[relation]} tone={RELATION_TONES[relation]} />
          )}
          {copy.status && <StatusBadge {...copy.status} />}
        </View>
      </View>
    </View>
  );
}

export const Follower = ({ nickname, avatar }: SharedCopy['follower']) => (
  <View className="shrink flex-row items-center gap-1">
    <AvatarImage uri={avatar} width={16} height={16} />
    <Text numberOfLines={1} className="shrink text-xs text-text-700">
      {nickname}
    </Text>
  </View>
);
