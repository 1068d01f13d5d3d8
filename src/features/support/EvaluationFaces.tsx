/*
 * Draws the possible evaluations as a row of faces that act as radio buttons. The component keeps
 * no choice of its own: a press reports the number to the parent, and the face lights up once that
 * number comes back as value.
 */
import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';

import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

import { EVALUATIONS } from './workOrderLooks';

/**
 * Shared by both images of a face, so that the absolutely placed active one covers the other
 * exactly.
 */
const SIZE = { width: 40, height: 40 };

interface EvaluationFacesProps {
  /**
   * A number that no entry of EVALUATIONS has leaves all the faces unchosen.
   */
  value: number;
  onChange: (value: number) => void;
}

export function EvaluationFaces({ value, onChange }: EvaluationFacesProps) {
  const { t } = useTranslation('workOrderCenter');
  return (
    <View role="radiogroup" className="mb-5 flex-row justify-around">
      {EVALUATIONS.map(({ value: own, text, face, activeFace, textClass }) => {
        // Strict comparison, so the parent has to pass a number: the string "1" would not match 1.
        const isChosen = own === value;
        return (
          <ChoicePressable
            key={own}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChange(own)}
            className="flex-1 items-center gap-2 py-2 active:opacity-70"
          >
            {/* Both are there, so that the face changes at once. */}
            <View>
              <Image source={face} style={{ ...SIZE, opacity: isChosen ? 0 : 1 }} />
              <Image
                source={activeFace}
                style={{ ...SIZE, opacity: isChosen ? 1 : 0, position: 'absolute' }}
              />
            </View>
            <Text className={cn('text-center text-xs', isChosen ? textClass : 'text-text-700')}>
              {t(`closeSheet.${text}`)}
            </Text>
          </ChoicePressable>
        );
      })}
    </View>
  );
}
