import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';

import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';

export interface GuideBubbleProps {
  title: string;
  label: string;
  onClose: () => void;
  /** One of several bubbles that follow each other. */
  step?: {
    number: number;
    count: number;
    onBack?: () => void;
    /** The last one may leave it out: its button closes it. */
    onNext?: () => void;
    /** Draws a button with this text in place of the arrow onwards. */
    doneText?: string;
  };
  /** False for a bubble that is joined to its control in another way. */
  hasPointer?: boolean;
}

interface ArrowProps {
  name: 'back' | 'Arrow-Right';
  label: string;
  onPress: (() => void) | undefined;
}

const Arrow = ({ name, label, onPress }: ArrowProps) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={!onPress}
    onPress={onPress}
    hitSlop={10}
    className="active:opacity-60 rtl:-scale-x-100"
  >
    <Icon
      name={name}
      size={name === 'back' ? 13 : 18}
      className={onPress ? 'text-text-900' : 'text-text-300'}
    />
  </Pressable>
);

/** Explains the control above its top end corner, to which it points. */
export function GuideBubble({ title, label, onClose, step, hasPointer = true }: GuideBubbleProps) {
  const { t } = useTranslation(['common', 'trade']);
  const colors = useColors();
  return (
    <View role="status" className="items-end">
      {hasPointer && (
        <Svg width={32} height={16} aria-hidden>
          <Polygon points="16,0 32,16 0,16" fill={colors.primary50} />
        </Svg>
      )}
      <View className="w-full gap-1.5 rounded-[10px] bg-primary-50 p-3 shadow-lg">
        <View className="flex-row items-start justify-between gap-3">
          <Text className="shrink text-sm font-medium text-text-950">{title}</Text>
          <Pressable role="button" aria-label={t('close')} hitSlop={12} onPress={onClose}>
            <Icon name="xmark" size={20} className="text-text-500" />
          </Pressable>
        </View>
        <Text className="text-xs text-text-700">{label}</Text>
        {step && (
          <View className="flex-row items-center justify-between">
            <Text className="text-xs text-text-500">
              <Text className="text-sm text-text-900">{step.number}</Text>
              {` / ${step.count}`}
            </Text>
            <View className="h-7 flex-row items-center gap-4">
              <Arrow name="back" label={t('back')} onPress={step.onBack} />
              {step.onNext && !step.doneText ? (
                <Arrow name="Arrow-Right" label={t('next')} onPress={step.onNext} />
              ) : (
                <Pressable
                  role="button"
                  hitSlop={8}
                  onPress={step.onNext ?? onClose}
                  className="rounded-md bg-primary-950 px-3 py-1 active:opacity-80"
                >
                  <Text className="text-xs text-text-0">
                    {step.doneText ?? t('trade:guide.complete')}
                  </Text>
                </Pressable>
              )}
            </View>
          </View>
        )}
      </View>
    </View>
  );
}
