import type { ReactNode } from 'react';
import { Text } from 'react-native';

import { RetryButton } from '@/components/forms/RetryButton';
import type { Loaded } from '@/components/lists/useLoaded';
import { Card } from '@/components/widgets/Card';

import { Figures, type Figure } from './Figures';

interface TotalsCardProps {
  label: string;
  /** Its size is the card's. */
  total: ReactNode;
  rows: readonly (readonly Figure[])[];
  /** Where the figures come from, unless it can be asked again elsewhere. */
  source?: Loaded<unknown>;
}

/** One large figure above those that belong to it. */
export const TotalsCard = ({ label, total, rows, source }: TotalsCardProps) => (
  <Card size="sm" className="gap-3">
    <Text className="-mb-2 text-center text-xs text-text-500">{label}</Text>
    <Text className="text-center text-2xl font-bold text-text-950">{total}</Text>
    {rows.map((figures, index) => (
      <Figures key={index} figures={figures} />
    ))}
    {source?.status === 'failed' && !source.data && <RetryButton onPress={source.reload} />}
  </Card>
);
