import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { FieldError } from '@/components/forms/useFieldErrors';
import { useRevealedMessage } from '@/components/ui/reveal';
import { Card, CardHeader } from '@/components/widgets/Card';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';

interface SetupSectionProps {
  title: string;
  /** Stands behind the title. */
  right?: ReactNode;
  error?: FieldError;
  children: ReactNode;
}

/** A step of setting a copy up, with what is wrong in it below. */
export const SetupSection = ({ title, right, error, children }: SetupSectionProps) => (
  <View ref={useRevealedMessage(error)} collapsable={false}>
    <Card>
      <CardHeader title={title} showBorder={false} className="justify-between gap-2 pb-1">
        {right}
      </CardHeader>
      {children}
      <ErrorMessage error={error?.text} />
    </Card>
  </View>
);
