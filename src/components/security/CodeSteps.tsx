import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Select } from '@/components/forms/Select';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { inputKey, type Step } from '@/core/security/policy';
import type { Verification } from '@/store/security/verification';
import type { VerificationState } from '@/store/security/verificationState';

import { VerificationInput } from './VerificationInput';
import { addressOf, VERIFICATION_TEXTS } from './verificationTexts';

interface CodeStepsProps {
  verification: Verification;
  state: VerificationState;
}

/** The steps that the member passes one by one. */
export function CodeSteps({ verification, state }: CodeStepsProps) {
  return (
    <SheetScrollView contentContainerClassName="gap-6 py-4">
      {state.steps.map((step, index) => (
        <View key={index} className="gap-4">
          {step.chosen ? (
            <Options verification={verification} state={state} step={step} index={index} />
          ) : (
            step.types.map((type) => (
              <VerificationInput
                key={type}
                verification={verification}
                state={state}
                step={index}
                type={type}
              />
            ))
          )}
        </View>
      ))}
    </SheetScrollView>
  );
}

/** A step with several ways. Those not chosen stay mounted: they keep their digits and countdowns. */
function Options({
  verification,
  state,
  step: { types, chosen },
  index,
}: CodeStepsProps & { step: Step; index: number }) {
  const { t } = useTranslation('securityCenter');
  const title = t('securityVerification.labels.securityVerificationMethod');
  const options = types.map((value) => {
    const address = addressOf(value, state.factors);
    const label = t(VERIFICATION_TEXTS[value].label);
    return { value, label: address ? `${label} (${address})` : label };
  });
  return (
    <>
      <View className="gap-2">
        <Text className="text-sm text-text-900">{title}</Text>
        <Select
          title={title}
          options={options}
          value={chosen}
          disabled={types.some((type) => state.passed.includes(inputKey(index, type)))}
          onChange={({ value }) => verification.choose(index, value)}
        />
      </View>
      {types.map((type) => (
        <View key={type} className={type === chosen ? 'flex' : 'hidden'}>
          <VerificationInput
            verification={verification}
            state={state}
            step={index}
            type={type}
            isOption
          />
        </View>
      ))}
    </>
  );
}
