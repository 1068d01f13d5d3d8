import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { Footer } from '@/components/page/Footer';
import { Button, ButtonText } from '@/components/ui/Button';
import { StatusBadge, type StatusTone } from '@/components/widgets/StatusBadge';
import { getLiveDetailApi } from '@/core/api/contentApi';
import { formatDateTime } from '@/core/format/date';
import { leftToRight } from '@/core/format/leftToRight';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { openOutside } from '@/platform/links';

import { linkOf, statusOf } from './broadcast';
import { Cover } from './Cover';
import { BodyCard, HeadingCard } from './DetailCards';
import { DetailPage } from './DetailPage';

const TONES: Record<ReturnType<typeof statusOf>, StatusTone> = {
  notStarted: 'success',
  live: 'info',
  ended: 'neutral',
  unknown: 'neutral',
};

export default function LiveDetails() {
  const { t } = useTranslation('platformActivity');
  const { id } = useAppRoute('liveDetails').params;
  const loaded = useLoaded([id], async ([id]) => {
    const { data } = await getLiveDetailApi({ id: Number(id) });
    return { data: data.detail };
  });

  const link = loaded.data && linkOf(loaded.data);
  return (
    <DetailPage
      texts="liveDetails"
      loaded={loaded}
      footer={
        link && (
          <Footer>
            <Button
              disabled={!link.address}
              onPress={() => void openOutside(link.address ?? '').catch(() => {})}
            >
              <ButtonText>{t(`liveDetails.${link.text}`)}</ButtonText>
            </Button>
          </Footer>
        )
      }
    >
      {(broadcast) => (
        <>
          <Cover picture={broadcast.pic} />
          <HeadingCard type={broadcast.type_text} title={broadcast.title}>
            <View className="flex-row items-center justify-between gap-3 rounded-md bg-info-0 px-3 py-2">
              <Text className="shrink text-sm text-text-900">
                {t('liveDetails.liveTime')}
                <Text className="text-info-500">
                  {leftToRight(formatDateTime(broadcast.start_time))}
                </Text>
              </Text>
              <StatusBadge
                tone={TONES[statusOf(broadcast)]}
                text={t(`liveDetails.status.${statusOf(broadcast)}`)}
                className="shrink-0 self-center"
              />
            </View>
            {!!broadcast.brief && <Text className="text-sm text-text-700">{broadcast.brief}</Text>}
          </HeadingCard>
          <BodyCard content={broadcast.content} />
        </>
      )}
    </DetailPage>
  );
}
