/*
 * Shows the article with the rules for copying in a sheet that asks for a confirmation. It neither
 * closes itself nor starts a payment: the three props go on to RulesSheet unchanged, and the
 * caller decides what follows a confirmation.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Html } from '@/components/media/Html';
import { Article } from '@/shared/agreements/Article';

import { RulesSheet } from '../../pieces/agreement/RulesSheet';

interface CopyRulesProps {
  isOpen: boolean;
  onClose: () => void;
  onConfirm: () => void;
}

/** The rules that hold for the money of a copy. */
export function CopyRules(sheet: CopyRulesProps) {
  const { t } = useTranslation('originDetail', { keyPrefix: 'subscriptionCancellation' });
  return (
    <RulesSheet {...sheet} title={t('followInstructions')} confirmText={t('confirm')}>
      <View className="grow rounded-lg bg-background-50 p-3">
        <Article type="qel_follow_copy_rule">{(html) => <Html html={html} />}</Article>
      </View>
    </RulesSheet>
  );
}
