import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { DebounceButton } from '@/components/widgets/DebounceButton';
import { getSignalHasPositions, type PublishedSignalRecord } from '@/core/api/followPublisherApi';
import type { Id } from '@/core/api/shapes';

import { EndSignalSheet } from '../../pieces/publish/EndSignalSheet';
import {
  isPublishInformationUnderReview,
  shouldShowPublishDetailActions,
} from '../../pieces/publish/publishAudit';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { releaseId } from './release';

interface ReleaseActionsProps {
  product: TwinProduct;
  release: PublishedSignalRecord;
  onModify: () => void;
  isEnding: boolean;
  onEnd: () => void;
}

async function hasPositions(signal_id: Id) {
  const { data } = await getSignalHasPositions({ signal_id });
  return { data: data.is_position };
}

/** What the member can do about a signal of theirs. */
export function ReleaseActions({
  product,
  release,
  onModify,
  isEnding,
  onEnd,
}: ReleaseActionsProps) {
  const t = useTwinText(product, 'releases');
  const { t: actions } = useTranslation('followTrade', { keyPrefix: 'actions' });
  const [isEndOpen, setEndOpen] = useState(false);
  const id = releaseId(release);
  const canModify = !isPublishInformationUnderReview(release);
  const canEnd = ![-1, 2].includes(Number(release.status));
  if (id === undefined || !shouldShowPublishDetailActions(release.status)) return null;
  if (!canModify && !canEnd) return null;

  return (
    <View className="flex-row gap-3 pt-3">
      {canModify && (
        <DebounceButton
          text={t('details.modifySignalButton')}
          onPress={onModify}
          className="w-auto shrink grow bg-background-100"
          textClassName="text-text-900"
        />
      )}
      {canEnd && (
        <DebounceButton
          text={actions('cancelSignal')}
          onPress={() => setEndOpen(true)}
          className="w-auto shrink grow-2"
        />
      )}
      <EndSignalSheet
        isOpen={isEndOpen}
        onClose={() => setEndOpen(false)}
        title={t('details.cancelSignal')}
        subtitle={release.sign_name || t('labels.signalId')}
        signalId={id}
        hasPositions={hasPositions}
        isEnding={isEnding}
        onConfirm={onEnd}
        texts={{
          warning: t('cancelSignal.irreversible'),
          preparation: t('cancelSignal.strategyPreparation'),
          hasPositions: t('cancelSignal.hasPosition'),
          noPositions: t('cancelSignal.noPosition'),
          request: t('cancelSignal.submitRequest'),
          understand: t('cancelSignal.confirmAndUnderstand'),
          next: t('cancelSignal.whatHappensNext'),
          consequences: [
            [t('cancelSignal.forNewInvestors'), t('cancelSignal.strategyNoLongerAvailable')],
            [t('cancelSignal.forExistingInvestors'), t('cancelSignal.allActiveInvestmentsClosed')],
            [t('cancelSignal.forYou'), t('cancelSignal.allActiveInvestmentsClosedForYou')],
          ],
          agree: t('cancelSignal.iAgree'),
          confirm: t('details.confirmCancel'),
        }}
      />
    </View>
  );
}
