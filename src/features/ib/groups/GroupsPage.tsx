/*
 * Frames a list with a search, a header button and the sheet that applies for more groups. The
 * button opens the sheet, and changes of applications reload the list, whichever part of the
 * screen started them.
 */
import { useState, type ComponentProps } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import { Page } from '@/components/page/Page';
import { useOpening } from '@/components/sheets/useOpening';
import { useChangeEnd } from '@/shared/changes/useRecordChange';

import { PeriodSearch } from '../pieces/PeriodSearch';

import { AddButton } from './AddButton';
import { AllotmentSheet } from './AllotmentSheet';
import { NO_ALLOTMENT } from './useAllotment';

/**
 * Takes the types of list and renderItem from PagedList, so the rows stay typed from the caller's
 * loader to its cards.
 */
interface GroupsPageProps<Row> extends Pick<
  ComponentProps<typeof PagedList<Row>>,
  'list' | 'renderItem'
> {
  title: string;
  addText: string;
  search: ComponentProps<typeof PeriodSearch>;
}

/** A list about groups of accounts, from which more can be applied for. */
export function GroupsPage<Row>({
  title,
  addText,
  search,
  list,
  renderItem,
}: GroupsPageProps<Row>) {
  const form = useOpening();
  // Lives here because the sheet gets a new key per opening and so loses its own state; choices
  // not yet sent would vanish with it.
  const [kept, keep] = useState(NO_ALLOTMENT);
  useChangeEnd('groupApplication', list.reload);
  return (
    <Page
      title={title}
      showRight
      rightSlot={<AddButton text={addText} onPress={() => form.open()} />}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <PeriodSearch {...search} />
      <PagedList list={list} renderItem={renderItem} contentClassName="p-3" />
      {form.key > 0 && (
        <AllotmentSheet
          key={form.key}
          isOpen={form.isOpen}
          onClose={form.close}
          kept={kept}
          keep={keep}
        />
      )}
    </Page>
  );
}
