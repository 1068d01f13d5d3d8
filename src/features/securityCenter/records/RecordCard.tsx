import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { InfoList, type InfoListRow } from '@/components/lists/InfoList';
import { Divider } from '@/components/ui/Divider';
import { Card } from '@/components/widgets/Card';

interface RecordCardProps {
  title: string;
  /** Badges and what else stands in one line with them. */
  status: ReactNode;
  facts: readonly InfoListRow[];
  /** Buttons under the facts. */
  actions?: ReactNode;
}

/** A device or an entry of a log. */
export const RecordCard = ({ title, status, facts, actions }: RecordCardProps) => (
  <Card className="mb-3 gap-3">
    <Text className="text-sm font-bold text-text-900">{title}</Text>
    <View className="flex-row flex-wrap items-center gap-x-3 gap-y-2">{status}</View>
    <Divider />
    <InfoList data={facts} />
    {actions && <View className="flex-row flex-wrap justify-end gap-2 pt-1">{actions}</View>}
  </Card>
);
