import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, Text, View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import type { Loaded } from '@/components/lists/useLoaded';
import { Page } from '@/components/page/Page';
import { Spinner } from '@/components/ui/Spinner';

interface DetailPageProps<Detail> {
  /** Where the texts of the screen stand. */
  texts: 'activityDetails' | 'announcementDetails' | 'videoDetails' | 'liveDetails';
  loaded: Loaded<Detail | null | undefined>;
  /** Stands under the cards and does not scroll. */
  footer?: ReactNode;
  children: (detail: Detail) => ReactNode;
}

/** The frame around one publication: what the member sees until it is there, and if it never is. */
export function DetailPage<Detail>({ texts, loaded, footer, children }: DetailPageProps<Detail>) {
  const { t } = useTranslation('platformActivity');
  const { data, status, reload } = loaded;

  const waiting =
    texts === 'activityDetails' || texts === 'announcementDetails' ? (
      <Text className="text-sm text-text-700">{t(`${texts}.loading`)}</Text>
    ) : (
      <Spinner />
    );
  const notThere =
    status === 'failed' ? (
      <LoadFailedView text={t(`${texts}.fetchFailed`)} onRetry={reload} />
    ) : (
      <View className="flex-1 items-center justify-center px-6 py-10">
        {status === 'loading' ? (
          waiting
        ) : (
          <Text className="text-center text-sm text-text-700">{t(`${texts}.notFound`)}</Text>
        )}
      </View>
    );

  return (
    <Page
      title={t(`${texts}.title`)}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <ScrollView
        className="flex-1"
        contentContainerClassName="grow gap-3 px-3 pb-20 pt-3"
        showsVerticalScrollIndicator={false}
      >
        {data ? children(data) : notThere}
      </ScrollView>
      {footer}
    </Page>
  );
}
