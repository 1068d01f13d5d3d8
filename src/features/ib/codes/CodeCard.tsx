import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { MySwitch } from '@/components/forms/MySwitch';
import { InfoList } from '@/components/lists/InfoList';
import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { Card } from '@/components/widgets/Card';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { InviteCode } from '@/core/api/ibInvitesApi';
import { copyText } from '@/core/copyToClipboard';
import { timestampToFullDateTime } from '@/core/format/date';
import { Toast } from '@/core/toast';

import { canRename } from './codeRules';

interface CodeCardProps {
  code: InviteCode;
  isOn: boolean;
  onSwitch: (isOn: boolean) => void;
  /** Whether the picture of its link is on its way. */
  isSaving: boolean;
  onSave: () => void;
  onEdit: () => void;
}

/** An invitation code, and what can be done with its link. */
export function CodeCard({ code, isOn, onSwitch, isSaving, onSave, onEdit }: CodeCardProps) {
  const { t } = useTranslation('ibCustomer', { keyPrefix: 'inviteNew' });

  async function copy(): Promise<void> {
    if (!code.url) return;
    try {
      await copyText(code.url);
      Toast.success(t('copySuccuss'));
    } catch {
      Toast.error(t('copyErrorr'));
    }
  }

  return (
    <Card size="sm" className="mb-3 gap-3">
      <View className="flex-row items-start justify-between gap-3 border-b border-border-50 pb-3">
        <View className="min-w-0 shrink gap-1">
          <Text className="text-sm font-semibold text-text-900">{code.tag}</Text>
          <Text className="text-xs text-text-600">{timestampToFullDateTime(code.create_time)}</Text>
        </View>
        <StatusBadge tone="primary" text={code.account_type} className="shrink-0" />
      </View>
      <InfoList
        contentClassName="items-center"
        data={[
          { title: t('jzkhSelect'), value: code.mt_name },
          {
            title: t('yqLink'),
            value: (
              <Text numberOfLines={1} className="min-w-0 flex-1 text-end text-xs text-text-900">
                {code.url}
              </Text>
            ),
          },
          { title: t('yqCode'), value: code.code },
          {
            title: t('yqStatus'),
            value: <MySwitch aria-label={t('yqStatus')} value={isOn} onValueChange={onSwitch} />,
          },
        ]}
      />
      <View className="flex-row flex-wrap gap-2">
        {canRename(code) && (
          <Button variant="outline" className="h-9 grow px-3" disabled={isSaving} onPress={onEdit}>
            <ButtonText className="text-xs">{t('editCode')}</ButtonText>
          </Button>
        )}
        <Button
          variant="outline"
          className="h-9 grow px-3"
          disabled={isSaving}
          aria-busy={isSaving}
          aria-label={t('saveLink')}
          onPress={() => (code.url ? onSave() : Toast.error(t('invalidLink')))}
        >
          {isSaving ? (
            <ButtonSpinner />
          ) : (
            <ButtonText className="text-xs">{t('saveLink')}</ButtonText>
          )}
        </Button>
        <Button className="h-9 grow px-3" onPress={() => void copy()}>
          <ButtonText className="text-xs">{t('copyLink')}</ButtonText>
        </Button>
      </View>
    </Card>
  );
}
