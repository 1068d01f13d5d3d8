import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { getArticleDetailApi } from '@/core/api/contentApi';
import { formatDate, formatDateTime } from '@/core/format/date';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { BodyCard, FactCard, HeadingCard } from './DetailCards';
import { DetailPage } from './DetailPage';

export default function AnnouncementDetails() {
  const { t } = useTranslation('platformActivity');
  const { id } = useAppRoute('announcementDetails').params;
  const loaded = useLoaded([id], ([id]) => getArticleDetailApi({ id }));
  return (
    <DetailPage texts="announcementDetails" loaded={loaded}>
      {({ title, create_time, content }) => (
        <>
          <HeadingCard title={title}>
            <Text className="text-xs text-text-700">{formatDateTime(create_time)}</Text>
          </HeadingCard>
          <FactCard
            label={t('announcementDetails.announcementTime')}
            value={formatDate(create_time)}
          />
          <BodyCard content={content} />
        </>
      )}
    </DetailPage>
  );
}
