import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { Field, TextField } from '@/components/forms/Field';
import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';
import { RetryButton } from '@/components/forms/RetryButton';
import { Select } from '@/components/forms/Select';
import { useFieldErrors } from '@/components/forms/useFieldErrors';
import { FormPage } from '@/components/page/FormPage';
import { Card } from '@/components/widgets/Card';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { createMyCode } from '@/core/api/ibInvitesApi';
import { toExactText } from '@/core/format/searchText';
import { useSubmission } from '@/shared/changes/useSubmission';

import { useCodeChoices } from './useCodeChoices';

/** Stands for the code that is made, which has no number yet. */
const NEW = 'new';

const FIRST = { server: '', accountType: '', group: '', forbbiden: '0', code: '' };

/** Makes an invitation code for one of the broker's groups. */
export default function CreateCodeScreen() {
  const { t } = useTranslation('ibCustomer');
  const { t: tForm } = useTranslation('ibCustomer', { keyPrefix: 'createInviteCode' });
  const [values, setValues] = useState(FIRST);
  const { errors, showAll, clear } = useFieldErrors<keyof typeof FIRST>();
  const { servers, types, groups, valid } = useCodeChoices(values);
  const { isBusy, isChanging, send: create } = useSubmission('inviteCode');
  const set = (part: Partial<typeof FIRST>) => {
    setValues((values) => ({ ...values, ...part }));
    clear(Object.keys(part) as (keyof typeof FIRST)[]);
  };

  function send(): void {
    const { code, forbbiden } = values;
    const isComplete = showAll({
      server: valid.server ? undefined : tForm('serverNameSelect'),
      accountType: valid.accountType ? undefined : tForm('selectAccountType'),
      group: valid.group ? undefined : tForm('selectInviteGroup'),
      code: code ? undefined : tForm('enterInviteCode'),
    });
    if (!isComplete) return;
    void create(NEW, {
      about: [tForm('inviteCode'), code],
      send: () => createMyCode({ code: toExactText(code), group: valid.group, forbbiden }),
      doneText: tForm('submitSuccess'),
      unanswered: t('noAnswer'),
    });
  }

  const pickers = [
    {
      name: 'server',
      title: tForm('serverName'),
      placeholder: tForm('serverNameSelect'),
      source: servers,
    },
    {
      name: 'accountType',
      title: tForm('accountType'),
      placeholder: tForm('selectAccountType'),
      source: types,
    },
    {
      name: 'group',
      title: tForm('inviteGroup'),
      placeholder: tForm('selectInviteGroup'),
      source: groups,
    },
  ] as const;
  const picker = ({ name, title, placeholder, source }: (typeof pickers)[number]) => (
    <Field key={name} title={title} error={errors[name]}>
      {source.status === 'failed' ? (
        <RetryButton onPress={source.reload} />
      ) : (
        <Select
          title={title}
          placeholder={placeholder}
          options={source.options}
          value={valid[name]}
          loading={source.status === 'loading'}
          disabled={name === 'group' && !(valid.server && valid.accountType)}
          onChange={({ value }) => set({ [name]: value })}
        />
      )}
    </Field>
  );

  return (
    <FormPage
      title={tForm('title')}
      isSending={isBusy}
      footer={
        <DebounceButton
          text={tForm('confirm')}
          debounceDelay={500}
          loading={isBusy || isChanging(NEW)}
          onPress={send}
        />
      }
    >
      <Card className="pb-0">
        {picker(pickers[0])}
        {picker(pickers[1])}
        <Field title={tForm('forbidChoice')}>
          <RadioInlineGroup
            direction="wrap"
            options={[
              { label: tForm('yes'), value: '1' },
              { label: tForm('no'), value: '0' },
            ]}
            value={values.forbbiden}
            onChange={(forbbiden) => set({ forbbiden })}
          />
        </Field>
        {picker(pickers[2])}
        <TextField
          title={tForm('inviteCode')}
          placeholder={tForm('enterInviteCode')}
          error={errors.code}
          value={values.code}
          onChangeText={(code) => set({ code })}
        />
      </Card>
    </FormPage>
  );
}
