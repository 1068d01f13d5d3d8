import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Field } from '@/components/forms/Field';
import { MySwitch } from '@/components/forms/MySwitch';
import type { useForm } from '@/components/forms/useForm';
import { Button, ButtonText } from '@/components/ui/Button';
import { Card } from '@/components/widgets/Card';
import { GlyphButton } from '@/components/widgets/GlyphButton';

import { ExplainedTitle } from './ExplainedTitle';
import { FigureField } from './FigureField';
import { addInviterLevel, filterInviteRate, removeInviterLevel, type Ratios } from './ratios';
import { UnitField } from './UnitField';

/** Names a share, and explains it under a heading. */
interface HeadTexts {
  title: string;
  heading: string;
  text: string;
}

interface RatioTexts {
  sharers: HeadTexts;
  inviters: HeadTexts;
  /** The two levels of sharers, each with what its field asks for. */
  shares: Record<'share1' | 'share2', readonly [title: string, placeholder: string]>;
  /** Of inviters, counted from 1. */
  level: (level: number) => string;
  enterRate: string;
  add: string;
}

interface RatioFieldsProps {
  form: Pick<ReturnType<typeof useForm<Ratios>>, 'values' | 'set' | 'field'>;
  texts: RatioTexts;
}

/** The shares that others have in what followers pay. */
export function RatioFields({ form: { values, set, field }, texts }: RatioFieldsProps) {
  const { t } = useTranslation();
  const { hasSharers, hasInviters, levels } = values;
  return (
    <View className="gap-3">
      <Card>
        <Head
          {...texts.sharers}
          isOn={hasSharers}
          onToggle={(hasSharers) => set({ hasSharers, share1: '', share2: '' })}
        />
        {hasSharers &&
          (['share1', 'share2'] as const).map((name) => {
            const [title, placeholder] = texts.shares[name];
            return (
              <FigureField
                key={name}
                {...field(name)}
                title={title}
                unit="%"
                placeholder={placeholder}
                fieldClassName="mb-0 mt-3"
              />
            );
          })}
      </Card>
      <Card>
        <Head
          {...texts.inviters}
          isOn={hasInviters}
          onToggle={(hasInviters) => set({ hasInviters, levels: 1, invite0: '' })}
        />
        {hasInviters && (
          <>
            {Array.from({ length: levels }, (_, level) => {
              const title = texts.level(level + 1);
              const { value, error, ...rest } = field(`invite${level}`);
              return (
                <Field key={level} title={title} error={error} fieldClassName="mb-0 mt-3">
                  <View className="flex-row items-center gap-1">
                    <View className="flex-1">
                      <UnitField
                        {...rest}
                        value={value}
                        error={error}
                        unit="%"
                        aria-label={title}
                        placeholder={texts.enterRate}
                        keyboardType="number-pad"
                        maxLength={50}
                        filter={filterInviteRate}
                      />
                    </View>
                    {level > 0 && (
                      <GlyphButton
                        glyph="cha"
                        size={16}
                        label={`${t('delete')}: ${title}`}
                        onPress={() => set(removeInviterLevel(values, level))}
                      />
                    )}
                  </View>
                </Field>
              );
            })}
            <Button
              variant="outline"
              className="mt-3 h-10"
              onPress={() => set(addInviterLevel(values))}
            >
              <ButtonText>{texts.add}</ButtonText>
            </Button>
          </>
        )}
      </Card>
    </View>
  );
}

interface HeadProps extends HeadTexts {
  isOn: boolean;
  onToggle: (isOn: boolean) => void;
}

const Head = ({ title, heading, text, isOn, onToggle }: HeadProps) => (
  <View className="min-h-8 flex-row items-center justify-between gap-3">
    <ExplainedTitle title={title} heading={heading} points={[{ text }]} />
    <MySwitch value={isOn} onValueChange={onToggle} aria-label={title} />
  </View>
);
