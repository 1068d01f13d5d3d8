import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { getCampaignDetailApi, type CampaignDetail } from '@/core/api/contentApi';
import { formatDate, formatDateTime } from '@/core/format/date';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { TypeTag } from '../TypeTag';

import { BodyCard, FactCard, HeadingCard } from './DetailCards';
import { DetailPage } from './DetailPage';

function typeText(type: CampaignDetail['type']) {
  switch (Number(type)) {
    case 1:
      return 'activityDetails.types.bonus';
    case 2:
      return 'activityDetails.types.trading';
    case 3:
      return 'activityDetails.types.promotion';
    default:
      return 'activityDetails.types.default';
  }
}

export default function ActivityDetails() {
  const { t } = useTranslation('platformActivity');
  const { id } = useAppRoute('activityDetails').params;
  const loaded = useLoaded([id], async ([id]) => {
    const { data } = await getCampaignDetailApi({ id: Number(id) });
    return { data: data.detail };
  });
  return (
    <DetailPage texts="activityDetails" loaded={loaded}>
      {({ title, type, created_at, start_time, end_time, content }) => (
        <>
          <HeadingCard title={title}>
            <View className="flex-row items-center justify-between gap-3">
              <TypeTag text={t(typeText(type))} />
              <Text className="text-xs text-text-700">{formatDateTime(created_at)}</Text>
            </View>
          </HeadingCard>
          <FactCard
            label={t('activityDetails.activityPeriod')}
            value={figuresInOrder(
              `${formatDate(start_time)} ${t('activityDetails.to')} ${formatDate(end_time)}`,
            )}
          />
          <BodyCard content={content} />
        </>
      )}
    </DetailPage>
  );
}
