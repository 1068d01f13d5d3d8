import type { ComponentProps } from 'react';

import { SegmentedControl } from '@/components/ui/SegmentedControl';

type Props = Omit<ComponentProps<typeof SegmentedControl>, 'counts' | 'className'>;

/** Stands at the top of a form and says which one it is. */
export const AuthSegmentedControl = (props: Props) => (
  <SegmentedControl {...props} className="mb-6 h-12 bg-background-50" />
);
