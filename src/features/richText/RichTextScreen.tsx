import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, useWindowDimensions, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { Html } from '@/components/media/Html';
import { Page } from '@/components/page/Page';
import { useColors } from '@/components/theme/ColorMode';
import { getArticleContent } from '@/core/api/publicApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { WebView } from '@/platform/WebView';

import { buildPicturePage, isPicturePage, readHeight, REPORT_HEIGHT } from './picturePage';

/** An agreement or article that the server keeps. */
export default function RichTextScreen() {
  const { t } = useTranslation('common');
  const { type, title = '' } = useAppRoute('richText').params;
  // A failure has shown its toast; the screen goes on waiting.
  const { data } = useLoaded(type ? [type] : null, ([type]) => getArticleContent({ type }));
  const content = data?.content;
  return (
    <Page title={title} safeAreaEdges={['top', 'bottom']}>
      {!content && <Text className="mb-2 text-center text-sm text-text-900">{t('loading')}</Text>}
      {content &&
        (isPicturePage(content) ? (
          <PicturePage html={content} title={title} />
        ) : (
          <Html html={content} />
        ))}
    </Page>
  );
}

function PicturePage({ html, title }: { html: string; title: string }) {
  const colors = useColors();
  const [height, setHeight] = useState(useWindowDimensions().height);
  return (
    <View className="overflow-hidden" style={{ height }}>
      <WebView
        source={{ html: buildPicturePage(html, colors) }}
        label={title}
        scriptAfterLoad={REPORT_HEIGHT}
        onMessage={(message) => {
          const reported = readHeight(message);
          if (reported) setHeight(reported + 50);
        }}
      />
    </View>
  );
}
