import { useState } from 'react';
import { Text, View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { Divider } from '@/components/ui/Divider';
import { Input, InputField, InputSlot } from '@/components/ui/Input';
import { SegmentedControl } from '@/components/ui/SegmentedControl';
import { Skeleton, SkeletonBlock } from '@/components/ui/Skeleton';
import { Checkbox } from '@/components/widgets/Checkbox';
import { Copy } from '@/components/widgets/Copy';
import { DashedUnderlineText } from '@/components/widgets/DashedUnderlineText';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import { Loading } from '@/components/widgets/Loading';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import { Search } from '@/components/widgets/Search';
import { SubmitRateLimitHint } from '@/components/widgets/SubmitRateLimitHint';
import { TextInner } from '@/components/widgets/TextInner';
import { Title } from '@/components/widgets/Title';
import { Touchable } from '@/components/widgets/Touchable';
import { VerificationSection } from '@/components/widgets/VerificationSection';
import { Toast } from '@/core/toast';

import { Group } from '../Group';

const LONG_TEXT =
  'A long text shows how a piece behaves when a translation needs more room than the English words';

function Buttons() {
  const [presses, setPresses] = useState(0);
  const count = () => {
    setPresses(presses + 1);
    Toast.success(`防抖按钮被点击了 ${presses + 1} 次`);
  };
  return (
    <Group title="Buttons">
      <DebounceButton text="Continue" onPress={count} />
      <DebounceButton text="Disabled" disabled />
      <DebounceButton text="Loading" loading />
      <DebounceButton text={LONG_TEXT} height={44} />
      <View className="flex-row gap-3">
        <Button variant="outline" className="flex-1">
          <ButtonText>Cancel</ButtonText>
        </Button>
        <Button className="flex-1">
          <ButtonText>Confirm</ButtonText>
        </Button>
      </View>
      <View className="flex-row gap-3">
        <Button variant="outline" disabled className="flex-1">
          <ButtonText>Disabled</ButtonText>
        </Button>
        <Button disabled className="flex-1">
          <ButtonSpinner />
        </Button>
      </View>
      <Button variant="link">
        <ButtonText>Forgot the password?</ButtonText>
      </Button>
    </Group>
  );
}

function Inputs() {
  const [text, setText] = useState('');
  return (
    <Group title="Input boxes">
      <Search placeholder="Search" />
      <Input>
        <InputField placeholder="Empty" value={text} onChangeText={setText} />
        <InputSlot>
          <Text className="text-sm text-text-500">USD</Text>
        </InputSlot>
      </Input>
      <View>
        <Input isInvalid>
          <InputField defaultValue="name@" />
        </Input>
        <ErrorMessage error="Enter a valid email address" />
      </View>
      <Input>
        <InputField type="password" defaultValue="password" />
      </Input>
      <Input isDisabled>
        <InputField defaultValue="Disabled" />
        <InputSlot>
          <Icon name="Arrow-down" size={16} className="text-text-500" />
        </InputSlot>
      </Input>
    </Group>
  );
}

function Choices() {
  const [segment, setSegment] = useState(0);
  const [isChecked, setChecked] = useState(true);
  const toggle = () => setChecked(!isChecked);
  return (
    <Group title="Choices">
      <SegmentedControl
        values={['Email login', 'Phone login']}
        selectedIndex={segment}
        onChange={setSegment}
      />
      <SegmentedControl
        values={['All', 'In progress', 'Cancelled']}
        counts={[12, 0, 3]}
        selectedIndex={segment}
        onChange={setSegment}
      />
      <SegmentedControl disabled values={['On', 'Off']} selectedIndex={0} onChange={setSegment} />
      <Checkbox checked={isChecked} onPress={toggle}>
        <Text className="text-sm text-text-900">Remember me</Text>
      </Checkbox>
      <Checkbox checked={!isChecked} indicatorShape="roundedSquare" onPress={toggle}>
        <Text className="shrink text-sm text-text-900">{LONG_TEXT}</Text>
      </Checkbox>
      <Checkbox checked disabled onPress={toggle}>
        <Text className="text-sm text-text-900">Disabled</Text>
      </Checkbox>
    </Group>
  );
}

function Texts() {
  return (
    <Group title="Texts and figures">
      <Title
        title="Section title"
        type="model"
        size="base"
        describe="What the section is about"
        leftSlot={<Icon name="calendar" size={20} className="text-text-900" />}
        useRightSlot
        rightSlot={<Copy value="Section title" />}
      />
      <DashedUnderlineText className="text-sm text-text-900">Yield rate</DashedUnderlineText>
      <DashedUnderlineText className="text-center text-sm text-text-900">
        {LONG_TEXT}
      </DashedUnderlineText>
      <TextInner showfontWeight>Text in the default size</TextInner>
      <Divider />
      <View className="flex-row justify-between">
        <ProfitRate value={12.3456} showPlusSign />
        <ProfitRate value={-1234567.891} showPercentage={false} />
        <ProfitRate value={0} />
        <Divider orientation="vertical" />
        <ProfitRate value={8.2} showPercentage={false} currency="EUR" />
      </View>
    </Group>
  );
}

function Actions() {
  const [isOpen, setOpen] = useState(false);
  const [retrySeconds, setRetrySeconds] = useState(125);
  const close = () => setOpen(false);
  return (
    <Group title="Actions">
      <VerificationSection
        iconName="mail"
        title="Email verification"
        description="na***@example.com"
        onSendCode={async () => true}
      />
      <VerificationSection
        iconName="phone"
        title="Phone verification"
        onSendCode={() => Promise.reject(new Error('No connection'))}
      />
      <SubmitRateLimitHint
        windowSeconds={3600}
        maxSubmissions={3}
        retrySeconds={retrySeconds}
        onCountdownEnd={() => setRetrySeconds(0)}
      />
      <Touchable type="highlight" isLoading onPress={() => setOpen(true)}>
        <Text className="py-3 text-center text-sm text-info-500">Open a dialog</Text>
      </Touchable>
      <ActionsheetSuccess
        isOpen={isOpen}
        title="Archive account"
        label={LONG_TEXT}
        onCancel={close}
        onConfirm={close}
      />
    </Group>
  );
}

function Placeholders() {
  return (
    <Group title="Loading">
      <View className="h-16">
        <Loading />
      </View>
      <Skeleton className="flex-row items-center gap-3">
        <SkeletonBlock className="size-10 rounded-full" />
        <View className="flex-1 gap-2">
          <SkeletonBlock className="w-2/3" />
          <SkeletonBlock className="h-3 w-1/3" />
        </View>
        <SkeletonBlock className="w-16" />
      </Skeleton>
    </Group>
  );
}

/** The primitives and the basic and action widgets in their states. */
export function BasicsSection() {
  return (
    <>
      <Buttons />
      <Inputs />
      <Choices />
      <Texts />
      <Actions />
      <Placeholders />
    </>
  );
}
