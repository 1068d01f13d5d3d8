/*
 * Shows the members of one level in a sheet, with a row of steps above them for going to another
 * level. useLevels holds the position: a step calls goTo with a level, and the lower part of a
 * member calls goBelow with that member's ID. Pressing the member itself leaves the sheet for the
 * customer's details.
 */
import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, ScrollView, Text, View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { PagedList } from '@/components/lists/PagedList';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Loading } from '@/components/widgets/Loading';
import type { Id } from '@/core/api/shapes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { LevelMember } from './LevelMember';
import { useLevels } from './useLevels';

interface LevelSheetProps {
  isOpen: boolean;
  onClose: () => void;
  memberId: Id;
  /** Whether the broker may set rebates. */
  authComShow: boolean;
}

/** Shows where a customer stands in the network, and leads through its levels. */
export function LevelSheet({ isOpen, onClose, memberId, authComShow }: LevelSheetProps) {
  const { t } = useTranslation('ibCustomer');
  const { navigate } = useAppNavigation();
  // root decides whether there is anything to show at all, members fills the list, and shown marks
  // the present step and member. IDs are compared as strings below, so 7 and '7' are the same
  // member.
  const { root, levels, shown, members, goTo, goBelow } = useLevels(memberId);

  // The arrow stands before each level but the first, so levels 1, 2 and 3 read as 1 > 2 > 3. The
  // shown level is grey and the others are coloured as links.
  const steps = (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} className="mb-2 grow-0">
      {levels.map((level, index) => (
        <Fragment key={level}>
          {index > 0 && (
            <Icon
              name="Arrow-Right"
              size={14}
              className="mx-1 self-center text-text-500 rtl:-scale-x-100"
            />
          )}
          <Pressable
            role="button"
            onPress={() => goTo(level)}
            className="min-h-11 justify-center active:opacity-60"
          >
            <Text
              className={cn('text-sm', level === shown?.level ? 'text-text-500' : 'text-info-500')}
            >
              {t('belongingLevel.levelFormat', { level })}
            </Text>
          </Pressable>
        </Fragment>
      ))}
    </ScrollView>
  );

  // Loading and failure take up the sheet only while root has no data. Once it has some, the list
  // stays in place even if a later reload is running or fails.
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('belongingLevel.title')}
      snapPoints={[80]}
      useBorder={false}
      isShowContentPadding={false}
      useBottomSafeArea={false}
    >
      <View className="flex-1 bg-background-50">
        {root.status === 'loading' && !root.data && <Loading />}
        {root.status === 'failed' && !root.data && <LoadFailedView onRetry={root.reload} />}
        {root.data && (
          <PagedList
            isInSheet
            list={members}
            header={steps}
            contentClassName="p-3 pb-8"
            renderItem={(member) => (
              <LevelMember
                member={member}
                isCurrent={String(member.member_id) === String(shown?.memberId)}
                onPress={() => {
                  // Closes the sheet before navigating, so that it is not left open when the
                  // member returns from the details.
                  onClose();
                  navigate('customerDetail', {
                    member_id: member.member_id,
                    nickname: member.username,
                    authComShow,
                  });
                }}
                onBelowPress={() => goBelow(member.member_id)}
              />
            )}
          />
        )}
      </View>
    </CustomActionsheet>
  );
}
