import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import type { FieldError } from '@/components/forms/useFieldErrors';
import { useRevealedMessage } from '@/components/ui/reveal';
import { Checkbox } from '@/components/widgets/Checkbox';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

interface AgreementTickProps {
  /** The server's code for the agreement. */
  type: string;
  agrees: boolean;
  onToggle: () => void;
  error?: FieldError;
}

/** Says that the member agrees to the terms of copying, and leads to them. */
export function AgreementTick({ type, agrees, onToggle, error }: AgreementTickProps) {
  const { t } = useTranslation('common', { keyPrefix: 'agreement' });
  const { navigate } = useAppNavigation();
  return (
    <View ref={useRevealedMessage(error)} collapsable={false}>
      <View className="flex-row items-start">
        <Checkbox
          aria-label={`${t('confirmIntro')} ${t('serviceAgreement')}`}
          checked={agrees}
          onPress={onToggle}
          className="me-1"
        />
        {/* A link within the box could not be reached by screen readers. */}
        <Text className="shrink text-xs text-text-700" onPress={onToggle}>
          {`${t('confirmIntro')} `}
          <Text
            role="link"
            className="text-info-500"
            onPress={(event) => {
              event.stopPropagation();
              navigate('htmlRichTextRender', { type, title: t('serviceAgreement') });
            }}
          >
            {t('serviceAgreement')}
          </Text>
          {t('period')}
        </Text>
      </View>
      <ErrorMessage error={error?.text} />
    </View>
  );
}
