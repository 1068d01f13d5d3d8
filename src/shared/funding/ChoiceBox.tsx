import type { ReactNode } from 'react';
import { View } from 'react-native';

import { boxClass } from '@/components/forms/Field';
import type { FieldError } from '@/components/forms/useFieldErrors';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';

interface ChoiceBoxProps {
  isLoading: boolean;
  disabled?: boolean;
  error?: FieldError;
  /** What has been chosen, or the invitation to choose. */
  children: ReactNode;
}

/** The closed field of a picker whose choice is more than a text. */
export const ChoiceBox = ({ isLoading, disabled = false, error, children }: ChoiceBoxProps) => (
  <View
    className={cn(
      'min-h-12 flex-row items-center gap-2 rounded-lg border bg-background-0 px-3',
      boxClass(error),
      disabled && 'opacity-50',
    )}
  >
    {isLoading ? <Spinner /> : children}
    <Icon name="Arrow-down" size={20} className="ms-auto text-text-500" />
  </View>
);
