import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { Card } from '@/components/widgets/Card';
import { Copy } from '@/components/widgets/Copy';
import { getRiskV2ParamsApi } from '@/core/api/securityApi';
import { getRemainingTime } from '@/core/format/duration';
import { i18n } from '@/core/i18n';
import { useAppSelector } from '@/store/hooks';
import { selectBanTime } from '@/store/slice/AuthSlice';

interface SecretCardProps {
  username?: string;
  secret: string;
}

/** What the member types into their authenticator app, and what follows from it. */
export function SecretCard({ username, secret }: SecretCardProps) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'authenticator.next' });
  return (
    <Card className="gap-3">
      <BanNotice />
      <View className="gap-1">
        <Text className="text-sm font-medium text-text-900">{t('step1Title')}</Text>
        <Text className="text-xs text-text-700">{t('step1Desc')}</Text>
      </View>
      <View className="gap-3 rounded-lg bg-background-50 p-3">
        <Row label={t('accountName')} value={username} isLine />
        <Row label={t('secret')} value={secret} />
      </View>
    </Card>
  );
}

function BanNotice() {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'authenticator.next' });
  const { data } = useLoaded([], () => getRiskV2ParamsApi({ security_code: 'bind_auth' }));
  // The verification before this screen was told already.
  const told = useAppSelector(selectBanTime);
  return (
    <Text className="text-xs text-text-700">
      {t('securityNoticePrefix')}{' '}
      <Text className="text-error-500">
        {getRemainingTime(Number(data?.ban_time ?? told), i18n.t)}
      </Text>
      {t('securityNoticeSuffix')}
    </Text>
  );
}

interface RowProps {
  label: string;
  value: string | undefined;
  /** Cut to one line; it is copied whole. */
  isLine?: boolean;
}

const Row = ({ label, value, isLine = false }: RowProps) => (
  <View className="flex-row items-center gap-3">
    <View className="flex-1 gap-0.5">
      <Text className="text-xs text-text-500">{label}</Text>
      <Text numberOfLines={isLine ? 1 : undefined} className="text-sm font-medium text-text-900">
        {value || '_'}
      </Text>
    </View>
    <Copy value={value} />
  </View>
);
