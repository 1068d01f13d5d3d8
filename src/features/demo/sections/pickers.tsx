/*
 * Shows choice controls and small form fields, most of them controlled by local state. Fixed
 * option lists are built once at module level, and useCustomers adds paging and searching on top
 * of one of them. Selects, MultipleChoices and GroupedChoices cover picking from options,
 * Countries covers phone and country inputs, and Controls covers numbers, switches and long texts.
 * Several groups print the reported value beneath the control, so that what a handler received can
 * be read on the page.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';

import { CheckboxItem } from '@/components/forms/CheckboxItem';
import { CountryPicker } from '@/components/forms/CountryPicker';
import { CountrySelector } from '@/components/forms/CountrySelector';
import {
  GroupedMultiSelect,
  type GroupedMultiSelectRef,
} from '@/components/forms/GroupedMultiSelect';
import { InputNumber } from '@/components/forms/InputNumber';
import { LanguageSwitcher } from '@/components/forms/LanguageSwitcher';
import { MultiSelect } from '@/components/forms/MultiSelect';
import { MySwitch } from '@/components/forms/MySwitch';
import { PhoneInput } from '@/components/forms/PhoneInput';
import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';
import { Select } from '@/components/forms/Select';
import { Textarea } from '@/components/forms/Textarea';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { countryList } from '@/core/countries/countryList';
import type { Country } from '@/core/types';

import { Group } from '../Group';

/**
 * The value identifies an option and the label is only shown, so state holds apple and not its
 * label. Grape is disabled to show an option that cannot be chosen.
 */
const FRUITS = [
  { label: '苹果', value: 'apple' },
  { label: '香蕉', value: 'banana' },
  { label: '橙子', value: 'orange' },
  { label: '葡萄', value: 'grape', disabled: true },
  { label: '草莓', value: 'strawberry' },
  { label: '蓝莓', value: 'blueberry' },
];
/**
 * Keeps the English name and the short code of each country, which is the label and value shape
 * that Select takes.
 */
const COUNTRIES = countryList.map(({ en, short }) => ({ label: en, value: short }));
const SYMBOLS = ['EURUSD', 'GBPUSD', 'USDJPY', 'AUDUSD', 'XAUUSD', 'XAGUSD', 'USOIL', 'US500'];

function Selects() {
  const [fruit, setFruit] = useState<string | number>('apple');
  const [fruits, setFruits] = useState<(string | number)[]>([]);
  // onChange gives one option for a single choice and a list of them with multiple, hence the two
  // ways of taking out the value. The last picker passes a function as its child, which receives
  // the chosen options as a list; chosen is read with a question mark because that list can be
  // empty.
  return (
    <Group title="Option picker">
      <Select
        title="Fruit"
        options={FRUITS}
        value={fruit}
        onChange={({ value }) => setFruit(value)}
      />
      <Select
        multiple
        title="Fruits"
        options={FRUITS}
        value={fruits}
        onChange={(chosen) => setFruits(chosen.map(({ value }) => value))}
      />
      <Text className="text-xs text-text-500">
        Chosen: {fruit}; {fruits.join(', ') || 'none'}
      </Text>
      <Select title="Country" options={COUNTRIES} showSearch snapPoints={[70]} />
      <View className="flex-row gap-3">
        <Select disabled title="Disabled" className="flex-1" />
        <Select loading title="Loading" className="flex-1" />
      </View>
      <Select title="Fruit" options={FRUITS} defaultValue="banana" className="self-start">
        {([chosen]) => (
          <View className="flex-row items-center gap-1 py-2">
            <Text className="text-sm text-text-900">A trigger of its own: {chosen?.label}</Text>
            <Icon name="san" size={16} className="text-text-900" />
          </View>
        )}
      </Select>
    </Group>
  );
}

/**
 * For lists where the text shown is also the value; the texts then have to differ from each other.
 */
const toOptions = (texts: readonly string[]) => texts.map((text) => ({ label: text, value: text }));

const PAGE = 20;
const CUSTOMERS = toOptions(Array.from({ length: 50 }, (_, index) => `Customer ${index + 1}`));

/** Pages and searches as a server would. */
function useCustomers() {
  const [page, setPage] = useState(1);
  const [text, setText] = useState('');
  // Matching is by substring and minds case: Customer 1 finds 11 entries, namely 1 and 10 to 19,
  // while customer finds none.
  const found = CUSTOMERS.filter(({ label }) => label.includes(text));
  // The options are the first pages taken together, not the latest page alone. With all 50 found,
  // page 1 gives 20 and page 2 gives 40; page 3 gives all 50, and hasMore is false since 50 is not
  // above 60.
  return {
    options: found.slice(0, page * PAGE),
    hasMore: found.length > page * PAGE,
    onLoadMore: () => setPage(page + 1),
    onRefresh: () => setPage(1),
    onSearchChange(next: string) {
      setText(next);
      // A new search starts from its first page again; otherwise a long scroll before it would
      // make the new results come in just as long a list.
      setPage(1);
    },
  };
}

function MultipleChoices() {
  // One call serves both customer pickers, so they share page and search text: loading more in one
  // lengthens the options of the other.
  const customers = useCustomers();
  const [symbols, setSymbols] = useState(['EURUSD', 'XAUUSD']);
  const [side, setSide] = useState('buy');
  // The second picker's five defaults lie within the first page of 20, so they are among the
  // options from the start. The checkbox options spell their text key lable, and it has to stay in
  // step with what CheckboxItem reads.
  return (
    <Group title="Several choices, and few">
      <MultiSelect
        title="Customers"
        placeholder="Select customers"
        searchPlaceholder="Search"
        showConfirmButton
        {...customers}
      />
      <MultiSelect
        title="Customers"
        defaultValue={CUSTOMERS.slice(0, 5).map(({ value }) => value)}
        {...customers}
      />
      <CheckboxItem
        options={SYMBOLS.map((symbol) => ({ lable: symbol, value: symbol }))}
        value={symbols}
        onChange={setSymbols}
      />
      <RadioInlineGroup
        options={[
          { label: 'Buy', value: 'buy' },
          { label: 'Sell', value: 'sell' },
          { label: 'Both', value: 'both' },
        ]}
        value={side}
        onChange={setSide}
      />
    </Group>
  );
}

const SERVERS = ['Live 1', 'Live 2'];
/**
 * Two servers with four labels each make eight options. Labels repeat between servers, so the
 * value carries both, as in Live 1/Raw. keyName holds the server, the same names that are passed
 * as exchangeNameList.
 */
const GROUPS = SERVERS.flatMap((server) =>
  ['Standard', 'Raw', 'Cent', 'Islamic'].map((label) => ({
    label,
    value: `${server}/${label}`,
    keyName: server,
    disabled: label === 'Islamic',
  })),
);

function GroupedChoices() {
  const atOnce = useRef<GroupedMultiSelectRef>(null);
  const confirmed = useRef<GroupedMultiSelectRef>(null);
  // Shared by both pickers, so the line shows whichever reported last.
  const [chosen, setChosen] = useState('none');
  const shared = { title: 'Groups', options: GROUPS, exchangeNameList: SERVERS };
  // Joins the values of the reported options, and an empty selection reads none again.
  const tell = (options: readonly { value: string }[]) =>
    setChosen(options.map(({ value }) => value).join(', ') || 'none');
  // The first picker reports through onChange and the second through onConfirm. The second is
  // opened with a member and preset values, one of which, Live 2/Islamic, is a disabled option, to
  // show a choice that is already made but cannot be picked.
  return (
    <Group title="Choices by trading server">
      <Button variant="outline" onPress={() => atOnce.current?.toggle()}>
        <ButtonText>Told at once</ButtonText>
      </Button>
      <Button
        variant="outline"
        onPress={() =>
          confirmed.current?.open({
            member: { name: 'Tara Trader', email: 'trader@demo.example', superior: 'Paul Partner' },
            values: ['Live 1/Raw', 'Live 2/Islamic'],
          })
        }
      >
        <ButtonText>Told once confirmed</ButtonText>
      </Button>
      <Text className="text-xs text-text-500">Chosen: {chosen}</Text>
      <GroupedMultiSelect
        ref={atOnce}
        onChange={tell}
        renderLeftSlot={() => <Icon name="fileaccount" size={16} className="text-text-500" />}
        {...shared}
      />
      <GroupedMultiSelect ref={confirmed} showConfirmButton onConfirm={tell} {...shared} />
    </Group>
  );
}

function Countries() {
  const [phone, setPhone] = useState('');
  // Undefined until the phone input reports a country, so that input also has to work without one.
  const [country, setCountry] = useState<Country>();
  return (
    <Group title="Countries and languages">
      <PhoneInput
        placeholder="Phone number"
        value={phone}
        onChangeText={setPhone}
        selectedCountry={country}
        onCountryChange={setCountry}
      />
      <PhoneInput disabled value="13800000000" />
      <CountryPicker />
      <CountryPicker enableDefaultSelection={false} />
      <CountrySelector showName showDialCode={false} className="self-start" />
      <LanguageSwitcher />
    </Group>
  );
}

/**
 * The number and the long text are echoed beside their fields from state.
 */
function Controls() {
  const [amount, setAmount] = useState(12.5);
  const [isOn, setOn] = useState(true);
  const [text, setText] = useState('');
  // The large switch shows the opposite of isOn and flips the same state, so turning it on turns
  // the small and medium ones off. The limit of 320 is written twice, as maxLength and in the
  // counter, and both must change together.
  return (
    <Group title="Numbers, switches and long texts">
      <InputNumber value={amount} min={0} decimalPlaces={2} onValueChange={setAmount} />
      <Text className="text-xs text-text-500">Reported: {amount}</Text>
      <InputNumber disabled value={3} />
      <View className="flex-row flex-wrap items-center gap-4">
        <MySwitch value={isOn} onValueChange={setOn} label="Small" />
        <MySwitch value={isOn} onValueChange={setOn} size="md" label="Medium" />
        <MySwitch value={!isOn} onValueChange={() => setOn(!isOn)} size="lg" label="Large" />
        <MySwitch value disabled label="Disabled" />
      </View>
      <Textarea placeholder="Describe the problem" maxLength={320} onChangeText={setText}>
        <Text className="pe-3 pb-2 text-end text-xs text-text-500">{text.length}/320</Text>
      </Textarea>
      <Textarea editable={false} value="This text cannot be changed" />
    </Group>
  );
}

/** The pickers, the country inputs and the small form controls in their states. */
export function PickersSection() {
  // Each group holds its own state, so a choice made in one leaves the others alone.
  return (
    <>
      <Selects />
      <MultipleChoices />
      <GroupedChoices />
      <Countries />
      <Controls />
    </>
  );
}
