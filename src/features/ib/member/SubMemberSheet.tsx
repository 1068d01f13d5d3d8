import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import nextLevelDark from '@/assets/images/ibzone/next_level-dark.png';
import nextLevel from '@/assets/images/ibzone/next_level.png';
import { PagedList } from '@/components/lists/PagedList';
import { usePagedList } from '@/components/lists/usePagedList';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Icon } from '@/components/theme/Icon';
import { ThemeImage } from '@/components/widgets/ThemeImage';
import { getMemberList, type SubMemberRecord } from '@/core/api/ibCustomersApi';
import type { Id } from '@/core/api/shapes';

import { MemberBadge } from '../pieces/MemberBadge';

interface SubMemberSheetProps {
  isOpen: boolean;
  onClose: () => void;
  memberId: Id;
  onChoose: (member: SubMemberRecord) => void;
}

/** Whom a customer has brought. */
export function SubMemberSheet({ isOpen, onClose, memberId, onChoose }: SubMemberSheetProps) {
  const { t } = useTranslation('ibCustomer');
  const list = usePagedList({
    query: Number(memberId),
    async load(member_id, { page, pageSize }) {
      const { data } = await getMemberList({ page, page_size: pageSize, member_id });
      return { rows: data.list };
    },
    idOf: ({ member_id }: SubMemberRecord) => member_id,
  });
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('other.title')}
      snapPoints={[80]}
      isShowContentPadding={false}
    >
      <PagedList
        list={list}
        contentClassName="px-4"
        renderItem={(member) => (
          <Pressable
            role="button"
            onPress={() => {
              onClose();
              onChoose(member);
            }}
            className="flex-row items-center gap-3 border-b border-border-50 py-3.5 active:opacity-70"
          >
            <View className="min-w-0 flex-1 gap-1">
              <View className="flex-row flex-wrap items-center gap-1.5">
                <Text className="shrink text-sm font-semibold text-text-900">
                  {member.nickname || '--'}
                </Text>
                <MemberBadge type={member.user_type} />
              </View>
              <Text className="text-xs text-text-600">ID | {member.member_id}</Text>
            </View>
            <ThemeImage lightImage={nextLevel} darkImage={nextLevelDark} className="size-3" />
            <Text className="text-xs text-text-900">{member.sub_member_nums}</Text>
            <Icon name="Arrow-Right" size={16} className="text-text-500 rtl:-scale-x-100" />
          </Pressable>
        )}
      />
    </CustomActionsheet>
  );
}
