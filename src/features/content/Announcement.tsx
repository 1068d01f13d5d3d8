import { getPlatformActivityApi } from '@/core/api/contentApi';

import { ContentList, useContentList } from './ContentList';
import { TextItem } from './TextItem';

const ANNOUNCEMENTS = { cate_id: 5, read_status: -1 } as const;

/** What the broker announces, read or not. */
export function Announcement() {
  const list = useContentList(getPlatformActivityApi, ANNOUNCEMENTS);
  return (
    <ContentList
      list={list}
      renderItem={(announcement) => <TextItem announcement={announcement} />}
    />
  );
}
