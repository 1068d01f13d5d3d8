import { useTranslation } from 'react-i18next';

import { Field } from '@/components/forms/Field';
import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';

import type { VideoFlags } from './snippets';

const FLAGS = [
  ['loop', 'loop'],
  ['muted', 'mute'],
  ['autoplay', 'autoplay'],
] as const;

export interface VideoFlagFieldsProps {
  flags: VideoFlags;
  onFlagsChange: (flags: VideoFlags) => void;
}

/** How an embedded video plays. */
export function VideoFlagFields({ flags, onFlagsChange }: VideoFlagFieldsProps) {
  const { t } = useTranslation('minePublicize');
  return FLAGS.map(([flag, text]) => (
    <Field key={flag} title={t(text)}>
      <RadioInlineGroup
        options={[
          { label: t('yes'), value: 'yes' },
          { label: t('no'), value: 'no' },
        ]}
        value={flags[flag] ? 'yes' : 'no'}
        onChange={(answer) => onFlagsChange({ ...flags, [flag]: answer === 'yes' })}
      />
    </Field>
  ));
}
