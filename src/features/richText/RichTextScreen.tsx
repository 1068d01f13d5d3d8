import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { Html } from '@/components/media/Html';
import { Page } from '@/components/page/Page';
import { useColors } from '@/components/theme/ColorMode';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { WebView } from '@/platform/WebView';
import { Article } from '@/shared/agreements/Article';

import { buildPicturePage, isPicturePage, readHeight, REPORT_HEIGHT } from './picturePage';

/** An agreement or article that the server keeps. */
export default function RichTextScreen() {
  const { type, title = '' } = useAppRoute('richText').params;
  const { width } = useWindowDimensions();
  return (
    <Page title={title} safeAreaEdges={['top', 'bottom']}>
      <Article type={type}>
        {(html) =>
          isPicturePage(html) ? (
            // It tells its height once, and that changes with the width.
            <PicturePage key={width} html={html} title={title} />
          ) : (
            <Html html={html} />
          )
        }
      </Article>
    </Page>
  );
}

function PicturePage({ html, title }: { html: string; title: string }) {
  const colors = useColors();
  const [height, setHeight] = useState(useWindowDimensions().height);
  return (
    <View className="overflow-hidden" style={{ height }}>
      <WebView
        page="pictures"
        source={{ html: buildPicturePage(html, colors) }}
        label={title || undefined}
        scriptAfterLoad={REPORT_HEIGHT}
        // It is as high as its pictures: what scrolls is the screen around it.
        phoneProps={{ nestedScrollEnabled: false }}
        onMessage={(message) => {
          const reported = readHeight(message);
          if (reported) setHeight(reported + 50);
        }}
      />
    </View>
  );
}
