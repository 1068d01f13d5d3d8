import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import type { FieldError } from '@/components/forms/useFieldErrors';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

interface AgreementProps {
  isAgreed: boolean;
  onToggle: () => void;
  error?: FieldError;
}

/** What a new member declares. A press anywhere on it agrees, except on the links to the documents. */
export function Agreement({ isAgreed, onToggle, error }: AgreementProps) {
  const { t } = useTranslation('register');
  const { navigate } = useAppNavigation();
  // The mark after the next clause, as the language writes it.
  const joint = /\s?[;؛]$/.exec(t('clause2'))?.[0];
  const open = (type: string, title: string) => () => navigate('richText', { type, title });
  return (
    <View className="mb-6">
      <Pressable accessible={false} tabIndex={-1} onPress={onToggle} className="flex-row gap-2.5">
        <Pressable
          role="checkbox"
          aria-checked={isAgreed}
          aria-label={t('agreeIntro')}
          hitSlop={14}
          onPress={onToggle}
          className={cn(
            'mt-px size-[18px] items-center justify-center rounded border',
            isAgreed ? 'border-primary-950 bg-primary-950' : 'border-border-400',
            error && 'border-error-500',
          )}
        >
          {isAgreed && <Icon name="gou" size={12} className="text-text-0" />}
        </Pressable>
        <View className="flex-1 gap-1">
          <Clause>{t('agreeIntro')}</Clause>
          <Clause>
            {t('agreeIntro1')}{' '}
            <DocumentLink onPress={open('user_agreement', t('customerAgreementTitle'))}>
              {t('agreement')}
            </DocumentLink>{' '}
            {t('and')}{' '}
            <DocumentLink onPress={open('privacy_policy', t('privacyPolicyTitle'))}>
              {t('privacyPolicy')}
            </DocumentLink>
            {joint}
          </Clause>
          <Clause>{t('clause2')}</Clause>
          <Clause>{`${t('clause3')}\n${t('clause5')}`}</Clause>
        </View>
      </Pressable>
      <ErrorMessage error={error?.text} />
    </View>
  );
}

const Clause = ({ children }: { children: ReactNode }) => (
  <Text className="text-xs leading-5 text-text-600">{children}</Text>
);

const DocumentLink = ({ onPress, children }: { onPress: () => void; children: string }) => (
  <Text role="link" onPress={onPress} className="font-medium text-info-700">
    {children}
  </Text>
);
