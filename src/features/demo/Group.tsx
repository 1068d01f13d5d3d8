import type { ReactNode } from 'react';

import { Card, CardHeader } from '@/components/widgets/Card';

/** One card of the component gallery. */
export function Group({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Card className="gap-3">
      <CardHeader title={title} className="mb-0" />
      {children}
    </Card>
  );
}
