import { Pressable } from 'react-native';

import { cn } from '@/components/ui/cn';
import { DashedUnderlineText } from '@/components/widgets/DashedUnderlineText';

interface DashedLinkProps {
  text: string;
  onPress: () => void;
  className?: string;
}

/** A text in a report that leads on. */
export const DashedLink = ({ text, onPress, className }: DashedLinkProps) => (
  // The line lies in the gap below, or rows with links would be higher than others.
  <Pressable role="link" hitSlop={10} onPress={onPress} className="-mb-1 shrink active:opacity-60">
    <DashedUnderlineText className={cn('pb-1 text-sm text-text-900', className)}>
      {text}
    </DashedUnderlineText>
  </Pressable>
);
