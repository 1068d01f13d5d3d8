import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Icon, type IconName } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import type { Id } from '@/core/api/shapes';
import {
  getQelHasPositions,
  type PublishedSmartCopySignal,
} from '@/core/api/smartCopyPublisherApi';
import { withColon } from '@/core/format/withColon';

import { EndSignalSheet } from '../../pieces/publish/EndSignalSheet';
import { isPublishInformationUnderReview } from '../../pieces/publish/publishAudit';

interface ReleaseMenuProps {
  isOpen: boolean;
  onClose: () => void;
  release: PublishedSmartCopySignal;
  onModify: () => void;
  isEnding: boolean;
  onEnd: () => void;
}

const CONCERNED = ['forNewInvestors', 'forExistingInvestors', 'forYou'] as const;

async function hasPositions(uuid: Id) {
  // Whoever can't find out may try: with open positions the server refuses.
  const reply = await getQelHasPositions({ uuid }).catch(() => undefined);
  return { data: reply?.data.is_position ?? false };
}

/** Changes what a signal says of itself, or ends it. */
export function ReleaseMenu({
  isOpen,
  onClose,
  release,
  onModify,
  isEnding,
  onEnd,
}: ReleaseMenuProps) {
  const { t } = useTranslation('qelRelease');
  const { t: actions } = useTranslation('followTrade', { keyPrefix: 'actions' });
  const [isEndOpen, setEndOpen] = useState(false);
  // The next signal begins with the menu.
  if (isEndOpen && !isOpen) setEndOpen(false);
  const { strategy_name = '', strategy_id = '' } = release;
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={strategy_name}
      subtitle={`${withColon(t('releaseItem.labels.accountId'))} ${strategy_id}`}
    >
      <MenuItem
        glyph="qel-edit"
        text={t('moreOperate.menu.editSignal')}
        colour="text-text-900"
        isDisabled={isPublishInformationUnderReview(release)}
        onPress={onModify}
      />
      <MenuItem
        glyph="fileaccount"
        text={actions('cancelSignal')}
        colour="text-error-500"
        onPress={() => setEndOpen(true)}
      />
      <EndSignalSheet
        isOpen={isEndOpen}
        onClose={() => setEndOpen(false)}
        title={t('archiveSignal.title')}
        subtitle={strategy_name}
        signalId={release.uuid}
        hasPositions={hasPositions}
        isEnding={isEnding}
        onConfirm={onEnd}
        texts={{
          warning: t('archiveSignal.warning'),
          preparation: t('archiveSignal.steps.strategyPreparation'),
          hasPositions: t('archiveSignal.status.hasPositions'),
          noPositions: t('archiveSignal.status.noPositions'),
          request: t('archiveSignal.steps.submitRequest'),
          understand: t('archiveSignal.status.confirmAndUnderstand'),
          next: t('archiveSignal.steps.whatHappensNext'),
          consequences: [
            ...CONCERNED.map(
              (who) =>
                [
                  // The sheet puts a colon itself.
                  t(`archiveSignal.consequences.${who}.title`).replace(/\s*[:：]$/, ''),
                  t(`archiveSignal.consequences.${who}.description`),
                ] as const,
            ),
            ['', t('archiveSignal.consequences.viewOnly')],
          ],
          agree: t('archiveSignal.buttons.agree'),
          confirm: t('archiveSignal.buttons.confirm'),
        }}
      />
    </CustomActionsheet>
  );
}

interface MenuItemProps {
  glyph: IconName;
  text: string;
  colour: string;
  isDisabled?: boolean;
  onPress: () => void;
}

const MenuItem = ({ glyph, text, colour, isDisabled = false, onPress }: MenuItemProps) => (
  <Pressable
    role="button"
    disabled={isDisabled}
    onPress={onPress}
    className="min-h-12 flex-row items-center gap-3 active:opacity-70"
  >
    <Icon name={glyph} size={20} className={isDisabled ? 'text-text-400' : colour} />
    <Text className={cn('shrink text-base', isDisabled ? 'text-text-400' : colour)}>{text}</Text>
  </Pressable>
);
