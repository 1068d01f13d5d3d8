import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';

import { useReadOut } from '@/components/hooks/useReadOut';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { keepsFocus } from '@/platform/keptFocus';

export type StepDirection = 'down' | 'up';

interface StepButtonsProps {
  /** What screen readers call the field. */
  label?: string;
  /** What stands in the field. Phones read it out after a press. */
  text: string;
  canStep: Readonly<Record<StepDirection, boolean>>;
  onStep: (direction: StepDirection) => void;
}

/** The minus and the plus at the end of a number field. */
export function StepButtons({ label, text, canStep, onStep }: StepButtonsProps) {
  const { t } = useTranslation();
  const readOut = useReadOut(text);

  return (['down', 'up'] as const).map((direction) => (
    <Pressable
      key={direction}
      role="button"
      aria-label={[label, t(direction === 'down' ? 'decrease' : 'increase')]
        .filter(Boolean)
        .join(', ')}
      disabled={!canStep[direction]}
      onPress={() => {
        onStep(direction);
        readOut();
      }}
      hitSlop={{ top: 8, bottom: 8, left: 4, right: 4 }}
      className={cn(
        'rounded-md bg-background-100 p-1',
        canStep[direction] ? 'active:bg-background-200' : 'opacity-40',
      )}
      {...keepsFocus}
    >
      <Icon name={direction === 'down' ? 'minus' : 'plus'} size={20} className="text-text-700" />
    </Pressable>
  ));
}
