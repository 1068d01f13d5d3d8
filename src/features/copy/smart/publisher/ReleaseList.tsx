import dayjs from 'dayjs';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { PagedList } from '@/components/lists/PagedList';
import { getPammInviteUrl } from '@/core/api/pammApi';
import type { PublishedSmartCopySignal } from '@/core/api/smartCopyPublisherApi';
import { LOCALES_MAPS } from '@/core/languages';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';
import { selectLanguage } from '@/store/slice/LanguageSlice';

import { ShareModel } from '../../pieces/poster/ShareModel';
import { useOpenedRow } from '../../pieces/useOpenedRow';

import { auditStatusOf, currencyOf, isLive, toEditForm, type RELEASES } from './release';
import { ReleaseButtons } from './ReleaseButtons';
import { ReleaseCard } from './ReleaseCard';
import { ReleaseMenu } from './ReleaseMenu';
import { ReleaseTags } from './ReleaseTags';
import { ReleaseTotals } from './ReleaseTotals';
import { investingRequirements, listingRequirements } from './requirements';
import { RequirementsSheet } from './RequirementsSheet';
import { useEndRelease, useReleaseAudit, type ReleasesShown } from './useReleases';

interface ReleaseListProps {
  kind: keyof typeof RELEASES;
  list: ReleasesShown;
  /** How often a profile may change. */
  editRate: string;
}

type Sheet = 'menu' | 'poster' | 'listing' | 'investing';

/** The signals of a tab, and the sheets about them. */
export function ReleaseList({ kind, list, editRate }: ReleaseListProps) {
  const { t } = useTranslation('qelRelease');
  const { goToQelReleaseDetail, goToQelEditSignal } = useAppNavigation();
  const publisher = useAppSelector(selectUserInfo);
  const locale = LOCALES_MAPS[useAppSelector(selectLanguage)];
  const audit = useReleaseAudit(list, editRate);
  const ending = useEndRelease();

  const { row: opened, isOpen, open, close } = useOpenedRow(list);
  const [sheet, setSheet] = useState<Sheet>();
  const opener = (release: PublishedSmartCopySignal) => (sheet: Sheet) => () => {
    setSheet(sheet);
    open(release);
  };
  const stateOf = (name: Sheet) => ({ isOpen: isOpen && sheet === name, onClose: close });

  const listingOf = (release: PublishedSmartCopySignal) =>
    listingRequirements(release, list.newestPage?.condition ?? {}, { now: dayjs().unix(), locale });

  return (
    <>
      <PagedList
        list={list}
        endThreshold={0.1}
        contentClassName="gap-3 p-3"
        header={<ReleaseTotals kind={kind} summary={list.newestPage?.summary} />}
        renderItem={(release) => {
          const opens = opener(release);
          const onPress = () => goToQelReleaseDetail(release.uuid, auditStatusOf(release));
          if (kind === 'archived') return <ReleaseCard release={release} onPress={onPress} />;
          return (
            <ReleaseCard
              release={release}
              onPress={onPress}
              tags={
                <ReleaseTags
                  release={release}
                  listing={listingOf(release)}
                  investing={investingRequirements(release)}
                  onListing={opens('listing')}
                  onInvesting={opens('investing')}
                />
              }
            >
              {audit.rowsOf(release)}
              {isLive(release) && (
                <ReleaseButtons
                  release={release}
                  onMore={opens('menu')}
                  onShare={opens('poster')}
                />
              )}
            </ReleaseCard>
          );
        }}
      />
      {audit.sheet}
      {opened && (
        <>
          <ReleaseMenu
            {...stateOf('menu')}
            release={opened}
            onModify={() => {
              close();
              goToQelEditSignal(toEditForm(opened, editRate));
            }}
            isEnding={ending.isEnding(opened)}
            onEnd={async () => {
              if (await ending.end(opened)) close();
            }}
          />
          <ShareModel
            {...stateOf('poster')}
            source={{
              key: 'qel',
              uuid: opened.uuid,
              getFigures: (window) => getPammInviteUrl({ uuid: opened.uuid, ...window }),
            }}
            name={opened.strategy_name}
            nickname={publisher?.nickname}
            currency={currencyOf(opened)}
            showRiskLevel
          />
          <RequirementsSheet
            {...stateOf('listing')}
            title={t('releaseItem.modals.notInSquareDisplay')}
            requirements={listingOf(opened)}
          />
          <RequirementsSheet
            {...stateOf('investing')}
            title={t('releaseItem.modals.cannotFollow')}
            requirements={investingRequirements(opened)}
          />
        </>
      )}
    </>
  );
}
