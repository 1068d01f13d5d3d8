import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Copy } from '@/components/widgets/Copy';
import { Toast } from '@/core/toast';

interface CopyRowProps {
  label: string;
  value: string;
  /** Said once the value has been copied. */
  success: string;
}

/** A text of the invitation, with a button that copies it. */
export function CopyRow({ label, value, success }: CopyRowProps) {
  const { t } = useTranslation('rakeBack');
  return (
    <View className="flex-row items-start justify-between gap-4">
      <Text className="min-w-0 shrink text-sm text-text-900">
        <Text className="text-text-600">{label}: </Text>
        {value}
      </Text>
      <Copy
        value={value}
        disabled={!value}
        onCopy={() => Toast.success(success)}
        onError={() => Toast.error(t('copyError'))}
      >
        <Text className="text-sm text-info-500">{t('copy')}</Text>
      </Copy>
    </View>
  );
}
