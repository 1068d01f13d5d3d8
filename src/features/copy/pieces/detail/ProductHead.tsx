import { useRef, useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { signValue } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { ExpandableSignalName } from './ExpandableSignalName';
import { FigureRow, type HeadFigure } from './FigureRow';
import { PictureProfit } from './PictureProfit';
import { TextModal } from './TextModal';
import { TranslationToggleButton } from './TranslationToggleButton';
import type { TranslationSwitch } from './useTranslated';
import { YieldModel, type ExplainedFigure, type YieldModelRef } from './YieldModel';

interface ExplainedHeadFigure extends HeadFigure {
  /** A press tells how it is worked out. */
  explained?: ExplainedFigure;
}

/** Percent. A missing one is not known. */
interface Rate {
  label: string;
  value?: Numeric;
}

/** What is not known yet, or could not be learnt. */
const UNKNOWN = '-';

interface ProductHeadProps {
  picture?: string;
  name: string;
  /** The publisher's. */
  avatar?: string;
  nickname: string;
  /** Left out where it stands elsewhere on the page. */
  introduction?: string;
  translation: TranslationSwitch;
  /** Whether the figures are known. */
  isKnown: boolean;
  returnRate: Rate;
  maxDrawdown: Rate;
  /** What this product is judged by besides. */
  ownFigure: { label: string; value: string };
}

/** Who offers a product and how it has done, over its picture. */
export function ProductHead({
  picture,
  name,
  avatar,
  nickname,
  introduction,
  translation,
  isKnown,
  returnRate,
  maxDrawdown,
  ownFigure,
}: ProductHeadProps) {
  const [isTextOpen, setTextOpen] = useState(false);
  const explanation = useRef<YieldModelRef>(null);
  const figures: ExplainedHeadFigure[] = [
    {
      label: returnRate.label,
      value:
        returnRate.value === undefined ? (
          UNKNOWN
        ) : (
          <PictureProfit value={returnRate.value} showPlusSign />
        ),
      explained: 1,
    },
    {
      label: maxDrawdown.label,
      value: maxDrawdown.value === undefined ? UNKNOWN : signValue(maxDrawdown.value),
      explained: 2,
    },
    ownFigure,
  ];
  return (
    <View className="gap-2 px-3 pt-1 pb-4">
      <View className="flex-row items-center gap-2">
        <AvatarImage uri={picture} width={40} height={40} />
        <View className="flex-1 gap-1">
          <ExpandableSignalName name={name} />
          <View className="flex-row items-center gap-1">
            <AvatarImage uri={avatar} width={12} height={12} />
            <Text numberOfLines={1} className="shrink text-xs text-text-label-white">
              {nickname}
            </Text>
          </View>
        </View>
      </View>
      <View className={cn('items-start gap-1', introduction !== undefined && 'min-h-8')}>
        {introduction !== undefined && (
          <Pressable role="button" onPress={() => setTextOpen(true)} className="active:opacity-70">
            <Text numberOfLines={2} className="text-xs text-text-label-white">
              {introduction}
            </Text>
          </Pressable>
        )}
        {translation.canToggle && (
          <TranslationToggleButton
            isOnPicture
            showOriginal={translation.showOriginal}
            onPress={translation.toggle}
          />
        )}
      </View>
      <View className="gap-1.5">
        {figures.map(({ explained, label, value }) => {
          const figure = { label, value: isKnown ? value : UNKNOWN };
          return explained ? (
            <Pressable
              key={label}
              role="button"
              hitSlop={{ top: 3, bottom: 3 }}
              onPress={() => explanation.current?.open({ type: explained })}
              className="active:opacity-70"
            >
              <FigureRow {...figure} isExplained />
            </Pressable>
          ) : (
            <FigureRow key={label} {...figure} />
          );
        })}
      </View>
      <TextModal
        isOpen={isTextOpen}
        onClose={() => setTextOpen(false)}
        text={introduction ?? ''}
        titleType={1}
      />
      <YieldModel ref={explanation} />
    </View>
  );
}
