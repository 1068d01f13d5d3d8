import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Select } from '@/components/forms/Select';
import { useLoaded } from '@/components/lists/useLoaded';
import { getOpenMtServerList } from '@/core/api/agentDashboardApi';
import type { Id } from '@/core/api/shapes';

interface ChoiceProps<Value> {
  value: Value;
  onChange: (value: Value) => void;
}

interface CardSelectProps<Value> extends ChoiceProps<Value> {
  title: string;
  options: { label: string; value: Value }[];
}

function CardSelect<Value extends Id>({ title, options, value, onChange }: CardSelectProps<Value>) {
  const { t } = useTranslation('panelIb');
  return (
    <View className="min-w-36 flex-1">
      <Select
        title={title}
        placeholder={t('pleaseSelect')}
        options={options}
        value={value}
        iconSize={16}
        triggerClassName="min-h-10"
        triggerTextClassName="text-xs"
        onChange={({ value }) => onChange(value)}
      />
    </View>
  );
}

/** The broker alone, or with everybody below. */
export function useLevelOptions() {
  const { t } = useTranslation('panelIb');
  return [
    { value: '1', label: t('selfAndSubordinates') },
    { value: '2', label: t('self') },
  ];
}

export function LevelSelect(choice: ChoiceProps<string>) {
  const { t } = useTranslation('panelIb');
  return <CardSelect title={t('dataRange')} options={useLevelOptions()} {...choice} />;
}

interface ServerSelectProps extends ChoiceProps<Id> {
  /** All that is chosen in the card, as plain data. */
  choices: readonly unknown[];
  withDemo?: boolean;
}

/** Without servers to choose from, the figures are of all of them. */
export function ServerSelect({ choices, withDemo = false, ...choice }: ServerSelectProps) {
  const { t } = useTranslation('panelIb');
  const { data, status, reload } = useLoaded([], getOpenMtServerList);
  const askForMissing = useEffectEvent(() => {
    if (status === 'failed') reload();
  });
  const chosen = JSON.stringify(choices);
  useEffect(() => askForMissing(), [chosen]);
  const servers = (data ?? []).filter(({ real }) => withDemo || String(real) !== '0');
  const options = servers.map(({ id, mt_name }) => ({ value: id, label: mt_name }));
  return (
    <CardSelect<Id>
      title={t('serverName')}
      options={[{ value: '', label: t('all') }, ...options]}
      {...choice}
    />
  );
}
