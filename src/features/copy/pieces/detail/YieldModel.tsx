import { useImperativeHandle, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';

/** The figures that need a word: 1 the return rate, 2 the largest drawdown. */
export type ExplainedFigure = 1 | 2;

const EXPLANATIONS = {
  1: { title: 'labels.yieldRate', texts: ['messages.yieldRateFormula'] },
  2: {
    title: 'labels.maxDrawdown',
    texts: ['messages.maxDrawdownDescription', 'messages.maxDrawdownFormula'],
  },
} as const;

export interface YieldModelRef {
  open: (about: { type: ExplainedFigure }) => void;
  close: () => void;
}

/** Tells how a main figure of a product is worked out. */
export function YieldModel({ ref }: { ref: Ref<YieldModelRef> }) {
  const { t } = useTranslation('pamm', { keyPrefix: 'yieldModel' });
  const [isOpen, setOpen] = useState(false);
  const [type, setType] = useState<ExplainedFigure>(1);
  const close = () => setOpen(false);
  useImperativeHandle(
    ref,
    () => ({
      open({ type }) {
        setType(type);
        setOpen(true);
      },
      close,
    }),
    [],
  );
  const { title, texts } = EXPLANATIONS[type];
  return (
    <CustomActionsheet isOpen={isOpen} onClose={close} title={t(title)}>
      <View className="gap-2 py-3">
        {texts.map((text) => (
          <Text key={text} className="text-sm text-text-950">
            {t(text)}
          </Text>
        ))}
      </View>
    </CustomActionsheet>
  );
}
