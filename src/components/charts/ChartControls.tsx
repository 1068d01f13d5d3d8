import { Text, View } from 'react-native';

import { Select } from '@/components/forms/Select';
import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

interface Option<Value> {
  label: string;
  value: Value;
}

interface ChartControlProps<Value> {
  options: readonly Option<Value>[];
  value: Value;
  onChange: (value: Value) => void;
}

/** The kinds of figures that a chart can show, in its title row. */
export const ChartTabs = <Value extends string>({
  options,
  value: chosen,
  onChange,
}: ChartControlProps<Value>) => (
  <View role="tablist" className="flex-row rounded-md bg-background-100 p-0.5">
    {options.map(({ label, value }) => (
      <ChoicePressable
        key={value}
        role="tab"
        aria-selected={value === chosen}
        hitSlop={{ top: 10, bottom: 10 }}
        onPress={() => onChange(value)}
        className={cn('justify-center rounded px-2 py-1', value === chosen && 'bg-background-0')}
      >
        <Text
          className={cn('text-xs', value === chosen ? 'font-bold text-text-950' : 'text-text-700')}
        >
          {label}
        </Text>
      </ChoicePressable>
    ))}
  </View>
);

interface ChartSelectProps<Value> extends ChartControlProps<Value> {
  title: string;
}

/** What a chart is about, such as its period, at the end of its title row. */
export const ChartSelect = <Value extends string>({
  title,
  options,
  value: chosen,
  onChange,
}: ChartSelectProps<Value>) => (
  <Select
    title={title}
    options={options}
    value={chosen}
    onChange={({ value }) => onChange(value)}
    // A title row is no higher for it.
    className="-my-3 ms-auto shrink"
  >
    <View className="min-h-11 flex-row items-center gap-1">
      <Text numberOfLines={1} className="max-w-24 shrink text-xs text-text-900">
        {options.find(({ value }) => value === chosen)?.label ?? title}
      </Text>
      <Icon name="triangle" size={10} className="text-text-700" />
    </View>
  </Select>
);
