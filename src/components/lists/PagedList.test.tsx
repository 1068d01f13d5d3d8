import { render, screen } from '@testing-library/react-native';
import { RefreshControl, Text } from 'react-native';

import '@/core/i18n';

import { PagedList } from './PagedList';
import type { PagedListResult } from './usePagedList';

const list: PagedListResult<string> = {
  status: 'idle',
  rows: ['Kept'],
  firstPage: undefined,
  newestPage: undefined,
  hasMore: false,
  idOf: () => undefined,
  reload() {},
  refresh: async () => {},
  loadMore() {},
};

// An iPhone pushes the rows down for its spinner, which nobody expects who has not pulled them.
test.each([
  ['refreshing', true],
  ['loading', false],
] as const)('with rows, a list that is %s spins as after a pull: %s', (status, spins) => {
  render(<PagedList list={{ ...list, status }} renderItem={(name) => <Text>{name}</Text>} />);
  screen.getByText('Kept');
  expect(screen.UNSAFE_getByType(RefreshControl).props.refreshing).toBe(spins);
});
