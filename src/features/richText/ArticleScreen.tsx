import { useLoaded } from '@/components/lists/useLoaded';
import { Page } from '@/components/page/Page';
import { useColorMode, useColors } from '@/components/theme/ColorMode';
import { getArticleContent } from '@/core/api/publicApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { openOutside } from '@/platform/links';
import { WebView } from '@/platform/WebView';

import { buildArticlePage } from './articlePage';

/** An article that the server keeps, such as a service agreement, in a page of its own. */
export default function HtmlRichTextRender() {
  const { type, title = '' } = useAppRoute('htmlRichTextRender').params;
  const { colorMode } = useColorMode();
  const colors = useColors();
  // A failure has shown its toast, and leaves the page empty.
  const { data } = useLoaded(type ? [type] : null, ([type]) => getArticleContent({ type }));
  return (
    <Page title={title} isScrollView={false} contentPadX={false}>
      {!!data?.content && (
        <WebView
          source={{ html: buildArticlePage(data.content, colorMode, colors) }}
          label={title}
          phoneProps={{
            javaScriptEnabled: false,
            showsHorizontalScrollIndicator: false,
            onShouldStartLoadWithRequest({ url }) {
              const isLink = /^(https?|mailto|tel):/i.test(url);
              if (isLink) void openOutside(url).catch(() => {});
              return !isLink;
            },
          }}
        />
      )}
    </Page>
  );
}
