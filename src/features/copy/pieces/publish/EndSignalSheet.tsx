import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';
import { Checkbox } from '@/components/widgets/Checkbox';
import type { Id } from '@/core/api/shapes';

interface EndSignalTexts {
  warning: string;
  preparation: string;
  hasPositions: string;
  noPositions: string;
  request: string;
  understand: string;
  next: string;
  /** Who it concerns, and how; "" is everybody. */
  consequences: readonly (readonly [who: string, what: string])[];
  agree: string;
  confirm: string;
}

interface EndSignalProps {
  signalId: Id;
  texts: EndSignalTexts;
  /** With open positions no signal can be ended. */
  hasPositions: (id: Id) => Promise<{ data: boolean }>;
  isEnding: boolean;
  onConfirm: () => void;
}

interface EndSignalSheetProps extends EndSignalProps {
  isOpen: boolean;
  onClose: () => void;
  title: string;
  subtitle: string;
}

/** What it means to end a signal, and the publisher's consent. */
export const EndSignalSheet = ({
  isOpen,
  onClose,
  title,
  subtitle,
  ...props
}: EndSignalSheetProps) => (
  <FormSheet isOpen={isOpen} onClose={onClose} title={title} subtitle={subtitle}>
    <EndSignal {...props} />
  </FormSheet>
);

function EndSignal({ signalId, texts, hasPositions, isEnding, onConfirm }: EndSignalProps) {
  const [agrees, setAgrees] = useState(false);
  const { data, status } = useLoaded([signalId], ([id]) => hasPositions(id));
  // Whoever can't find out must not end it.
  const isReady = status === 'idle' && data === false;
  const state = isReady ? 'text-success-500' : 'text-error-500';
  return (
    <SheetForm
      submitText={texts.confirm}
      isBusy={isEnding}
      isDisabled={!isReady || !agrees}
      onSubmit={onConfirm}
    >
      <View className="mb-4 flex-row items-center gap-2 rounded-lg bg-error-50 px-3 py-2 dark:bg-background-error">
        <Icon name="kyc_none" size={16} className="text-error-500" />
        <Text className="flex-1 text-xs text-error-500 dark:text-error-600">{texts.warning}</Text>
      </View>
      <Step
        number={1}
        badge={isReady ? 'bg-success-500' : 'bg-error-500'}
        title={texts.preparation}
      >
        {status === 'loading' ? (
          <View className="self-start">
            <Spinner size={16} />
          </View>
        ) : (
          <Text className={cn('text-xs', state)}>
            {isReady ? texts.noPositions : texts.hasPositions}
          </Text>
        )}
      </Step>
      <Step number={2} title={texts.request}>
        <Text className="text-xs text-text-700">{texts.understand}</Text>
      </Step>
      <Step number={3} title={texts.next}>
        {texts.consequences.map(([who, what]) => (
          <View key={what} className="flex-row gap-2">
            <Text className="text-xs text-text-700">•</Text>
            <Text className="flex-1 text-xs text-text-700">
              {who !== '' && <Text className="font-bold text-text-900">{`${who}: `}</Text>}
              {what}
            </Text>
          </View>
        ))}
      </Step>
      <Checkbox checked={agrees} onPress={() => setAgrees(!agrees)} className="mb-3 self-start">
        <Text className="text-sm text-text-900">{texts.agree}</Text>
      </Checkbox>
    </SheetForm>
  );
}

interface StepProps {
  number: number;
  badge?: string;
  title: string;
  children: ReactNode;
}

const Step = ({ number, badge = 'bg-info-500', title, children }: StepProps) => (
  <View className="mb-4 flex-row gap-3">
    <View className={cn('size-6 items-center justify-center rounded-full', badge)}>
      <Text className="text-xs font-semibold text-text-label-white">{number}</Text>
    </View>
    <View className="flex-1 gap-1.5 pt-0.5">
      <Text className="text-sm font-semibold text-text-950">{title}</Text>
      {children}
    </View>
  </View>
);
