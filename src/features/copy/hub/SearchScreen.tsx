import { useState } from 'react';

import { NoDataView } from '@/components/lists/NoDataView';
import { Page } from '@/components/page/Page';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { SEARCHES } from './searches';
import { SearchHead } from './SearchHead';

/** Finds what can be copied of one product. */
export default function SearchPage() {
  const { type, tradeAllowed = true } = useAppRoute('searchPage').params;
  const Search = (type && SEARCHES[type]) || NoSearch;
  return (
    <Page useNavHeader={false} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <Search tradeAllowed={tradeAllowed} />
    </Page>
  );
}

/** For products that the app doesn't know. */
function NoSearch() {
  const [text, setText] = useState('');
  return (
    <>
      <SearchHead text={text} onChange={setText} />
      <NoDataView />
    </>
  );
}
