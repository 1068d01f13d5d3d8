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
  <Pressable role="link" hitSlop={10} onPress={onPress} className="shrink active:opacity-60">
    <DashedUnderlineText className={cn('pb-1 text-sm text-text-900', className)}>
      {text}
    </DashedUnderlineText>
  </Pressable>
);
