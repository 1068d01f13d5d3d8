import { Text } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

import type { InviteGroup } from './inviteGroups';

interface InviteGroupRowProps {
  group: InviteGroup;
  isChosen: boolean;
  onPress: () => void;
}

export const InviteGroupRow = ({ group, isChosen, onPress }: InviteGroupRowProps) => (
  <ChoicePressable
    role="radio"
    aria-checked={isChosen}
    onPress={onPress}
    className={cn(
      'min-h-12 flex-row items-center justify-between gap-3 rounded-lg px-3 py-2',
      isChosen ? 'bg-background-0' : 'active:bg-background-100',
    )}
  >
    <Text className="shrink text-sm text-text-900">{group.tag}</Text>
    {isChosen && <Icon name="checked-currt" size={20} className="text-primary-950" />}
  </ChoicePressable>
);
