import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { ImageGallery } from '@/components/media/ImageGallery';
import { Card } from '@/components/widgets/Card';
import type { WorkOrderStep } from '@/core/api/workOrderApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { leftToRight } from '@/core/format/leftToRight';
import { orDash } from '@/core/format/orDash';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

/** One message of the conversation with the support. */
export function WorkOrderStepCard({ step }: { step: WorkOrderStep }) {
  const { t } = useTranslation('workOrderCenter', { keyPrefix: 'detail' });
  const nickname = useAppSelector(selectUserInfo)?.nickname;
  const author = Number(step.user_type) === 1 ? nickname : step.reply_by_name;
  return (
    <Card className="gap-2">
      <Text className="text-sm font-semibold text-text-900">{orDash`${step.id}｜${author || '-'}`}</Text>
      <Text className="text-xs text-text-500">
        {`${t('processingTime')} ${leftToRight(timestampToFullDateTime(step.create_time))}`}
      </Text>
      <View className="gap-1 rounded-lg bg-background-50 p-3">
        <Text className="text-xs text-text-500">{t('replyContent')}</Text>
        <Text selectable className="text-sm text-text-900">
          {step.reply_content}
        </Text>
      </View>
      <ImageGallery imageList={step.image_list} />
    </Card>
  );
}
