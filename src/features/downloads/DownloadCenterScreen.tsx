import { useTranslation } from 'react-i18next';

import { PagedList } from '@/components/lists/PagedList';
import { Footer } from '@/components/page/Footer';
import { MembersOnly } from '@/components/page/MembersOnly';
import { Page } from '@/components/page/Page';
import { Button, ButtonText } from '@/components/ui/Button';
import { DebounceButton } from '@/components/widgets/DebounceButton';

import { DeleteTasksSheet } from './DeleteTasksSheet';
import { getDownloadCenterRowKey } from './downloadTasks';
import { TaskFilters } from './TaskFilters';
import { TaskRow } from './TaskRow';
import { useDownloadTasks } from './useDownloadTasks';
import { useFileDownload } from './useFileDownload';
import { useTaskDeletion } from './useTaskDeletion';
import { useTaskRetry } from './useTaskRetry';
import { useTaskSelection } from './useTaskSelection';

/** The files that the member has had exported, in the broker's wing or for themselves. */
export default function DownloadCenterScreen() {
  const { t } = useTranslation('ibMine');
  return (
    <MembersOnly title={t('downloadCenter')}>
      <DownloadCenter />
    </MembersOnly>
  );
}

function DownloadCenter() {
  const { t } = useTranslation('ibMine');
  const { list, hide, renewAfresh, ...filtering } = useDownloadTasks();
  const { selected, toggle, clear } = useTaskSelection(list.rows, list.status === 'loading');
  const { retry, isRetrying } = useTaskRetry(list.reload);
  const { canDownload, isDownloading, download } = useFileDownload(list.rows, selected);
  const deletion = useTaskDeletion({
    selected,
    onDeleted(keys) {
      hide(keys);
      void renewAfresh();
    },
    onFailed: renewAfresh,
  });

  return (
    <Page
      title={t('downloadCenter')}
      showBorder
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <TaskFilters {...filtering} onNarrowed={clear} />
      <PagedList
        list={list}
        endThreshold={0.15}
        contentClassName="px-3 pt-3"
        renderItem={(task) => (
          <TaskRow
            task={task}
            isSelected={selected.includes(getDownloadCenterRowKey(task))}
            isRetrying={isRetrying(task)}
            onPress={() => toggle(task)}
            onRetry={() => retry(task)}
          />
        )}
      />
      <Footer className="flex-row gap-3 border-t border-border-100">
        <Button variant="outline" className="h-12 flex-1" onPress={deletion.ask}>
          <ButtonText>{t('downloadCenterPage.actions.delete')}</ButtonText>
        </Button>
        <DebounceButton
          text={t('downloadCenterPage.actions.download')}
          disabled={!canDownload}
          loading={isDownloading}
          onPress={download}
          className="w-auto flex-1"
        />
      </Footer>
      <DeleteTasksSheet {...deletion} />
    </Page>
  );
}
