import { Page } from '@/components/page/Page';
import { useColorMode, useColors } from '@/components/theme/ColorMode';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { WebView } from '@/platform/WebView';
import { Article } from '@/shared/agreements/Article';

import { buildArticlePage } from './articlePage';

/** An article that the server keeps, such as a service agreement, in a page of its own. */
export default function HtmlRichTextRender() {
  const { type, title = '' } = useAppRoute('htmlRichTextRender').params;
  const { colorMode } = useColorMode();
  const colors = useColors();
  return (
    <Page title={title} isScrollView={false} contentPadX={false}>
      <Article type={type}>
        {(html) => (
          <WebView
            page="article"
            source={{ html: buildArticlePage(html, colorMode, colors) }}
            label={title || undefined}
            phoneProps={{ showsHorizontalScrollIndicator: false }}
          />
        )}
      </Article>
    </Page>
  );
}
