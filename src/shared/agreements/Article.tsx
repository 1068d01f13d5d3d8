import type { ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { useLoaded } from '@/components/lists/useLoaded';
import { hasVisibleHtmlText } from '@/components/media/memo';
import { getArticleContent } from '@/core/api/publicApi';

interface ArticleProps {
  /** The server's code for it. */
  type: string | undefined;
  children: (html: string) => ReactElement;
}

/** An article that the server keeps, and what stands in its place while there is none. */
export function Article({ type, children }: ArticleProps) {
  const { t } = useTranslation();
  const { data, status, reload } = useLoaded(type ? [type] : null, ([type]) =>
    getArticleContent({ type }),
  );
  const html = data?.content ?? '';
  // An editor leaves empty paragraphs behind.
  if (hasVisibleHtmlText(html) || /<img\b/i.test(html)) return children(html);
  if (status === 'failed') return <LoadFailedView onRetry={reload} />;
  if (status === 'idle') return <NoDataView />;
  return <Text className="mb-2 text-center text-sm text-text-900">{t('loading')}</Text>;
}
