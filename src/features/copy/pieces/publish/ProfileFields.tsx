import type { ComponentProps, ReactNode } from 'react';
import { Text, View } from 'react-native';

import { CountedField } from '@/components/forms/CountedField';
import { boxClass, Field } from '@/components/forms/Field';
import { Textarea } from '@/components/forms/Textarea';
import type { useForm } from '@/components/forms/useForm';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

import { DESCRIPTION_LENGTH, NAME_LENGTH } from '../contentReview';

import { SignalPhotoSelector } from './SignalPhotoSelector';
import type { Profile } from './useReviewedForm';

export interface ProfileTexts {
  name: string;
  enterName: string;
  desc: string;
  enterDesc: string;
  photo: string;
  /** How often the profile may change. */
  editRate: string;
}

interface ProfileFieldsProps {
  form: Pick<ReturnType<typeof useForm<Profile>>, 'values' | 'errors' | 'set' | 'field'>;
  texts: ProfileTexts;
  /** The pictures to choose from, unless they are those of signals. */
  loadPhotos?: ComponentProps<typeof SignalPhotoSelector>['load'];
  /** Stands below the name. */
  children?: ReactNode;
}

/** The name, introduction and picture of a product. */
export function ProfileFields({ form, texts, loadPhotos, children }: ProfileFieldsProps) {
  const { values, errors, set, field } = form;
  const { error, ...desc } = field('desc');
  return (
    <>
      <CountedField
        title={texts.name}
        placeholder={texts.enterName}
        maxLength={NAME_LENGTH}
        {...field('name')}
      />
      {children}
      <Field title={texts.desc} error={error}>
        <View className="mb-2 flex-row gap-1.5">
          <Icon name="tan" size={14} className="mt-0.5 text-text-500" />
          <Text className="flex-1 text-xs leading-[18px] text-text-500">{texts.editRate}</Text>
        </View>
        <Textarea
          className={cn('h-36', boxClass(error))}
          aria-label={texts.desc}
          placeholder={texts.enterDesc}
          maxLength={DESCRIPTION_LENGTH}
          {...desc}
        >
          <Text className="px-3 pb-2 text-end text-xs text-text-500">
            {`${values.desc.length}/${DESCRIPTION_LENGTH}`}
          </Text>
        </Textarea>
      </Field>
      <Field title={texts.photo} error={errors.photo}>
        <SignalPhotoSelector
          value={values.photo}
          onChange={(photo) => set({ photo })}
          load={loadPhotos}
        />
      </Field>
    </>
  );
}
