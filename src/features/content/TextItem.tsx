import { Pressable, Text } from 'react-native';

import { Card } from '@/components/widgets/Card';
import type { AnnouncementItem } from '@/core/api/contentApi';
import { formatDateTime } from '@/core/format/date';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

interface TextItemProps {
  announcement: AnnouncementItem;
}

export function TextItem({ announcement }: TextItemProps) {
  const { navigate } = useAppNavigation();
  const { id, title, description, create_time } = announcement;
  return (
    <Pressable
      role="button"
      onPress={() => navigate('announcementDetails', { id })}
      className="active:opacity-70"
    >
      <Card size="sm" className="gap-2">
        <Text numberOfLines={2} className="text-base font-medium text-text-950">
          {title}
        </Text>
        {!!description && (
          <Text numberOfLines={3} className="text-sm text-text-700">
            {description}
          </Text>
        )}
        {!!Number(create_time) && (
          <Text className="text-xs text-text-600">{formatDateTime(create_time)}</Text>
        )}
      </Card>
    </Pressable>
  );
}
