import { View } from 'react-native';

import { NoDataView } from '@/components/lists/NoDataView';

import { AuthMethodTabs } from './AuthMethodTabs';
import { StepDetails } from './details/StepDetails';
import { StepForm } from './form/StepForm';
import { RefreshHint } from './RefreshHint';
import { StatusCard } from './StatusCard';
import { FORM_TYPES } from './stepFields';
import type { useIdentity } from './useIdentity';
import { VerificationPanel } from './VerificationPanel';

/** The step in front: how it stands, and its form, what was handed in, or the way to the outside page. */
export function StepBody({ identity }: { identity: ReturnType<typeof useIdentity> }) {
  const { tab, view, method, form, verification } = identity;
  if (!tab) return <NoDataView />;
  const { kycStatus, formType } = tab;
  // Agreements tell by themselves whether they are signed.
  const hasCard = formType === FORM_TYPES.agreements ? kycStatus === '-1' : kycStatus !== '9';
  return (
    <View className="gap-3 px-3 py-4">
      {hasCard && <StatusCard status={kycStatus} {...tab} />}
      {method && <AuthMethodTabs method={method} onChange={identity.chooseMethod} />}
      {view === 'panel' && (
        <>
          <VerificationPanel
            isRepeated={kycStatus === '-1'}
            isOpening={verification.isOpening}
            onPress={() => void verification.verify()}
          />
          <RefreshHint refresh={identity.refresh} />
        </>
      )}
      {view === 'form' && <StepForm form={form} />}
      {view === 'details' && <StepDetails sources={form.sources} />}
    </View>
  );
}
