import { use, type ReactNode } from 'react';
import { View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';
import { WrongFieldContext } from '@/components/ui/wrongField';

interface ChoiceBoxProps {
  isLoading: boolean;
  disabled?: boolean;
  /** What has been chosen, or the invitation to choose. */
  children: ReactNode;
}

/** The closed field of a picker whose choice is more than a text. */
export const ChoiceBox = ({ isLoading, disabled = false, children }: ChoiceBoxProps) => (
  <View
    className={cn(
      'min-h-12 flex-row items-center gap-2 rounded-lg border bg-background-0 px-3',
      use(WrongFieldContext) ? 'border-error-500' : 'border-border-200',
      disabled && 'opacity-50',
    )}
  >
    {isLoading ? <Spinner /> : children}
    <Icon name="Arrow-down" size={20} className="ms-auto text-text-500" />
  </View>
);
