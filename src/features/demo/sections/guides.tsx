/*
 * Shows two carousels and a two-step guide with made-up content. Carousels renders the same cards
 * twice, as three items and as one. Guides keeps the index of the open step in state; pressing its
 * button measures where that button stands and opens step 0, and the steps' own callbacks move the
 * index on, back or away. GuidesSection only puts the two groups one after the other.
 */
import { useRef, useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';

import tipsBelow from '@/assets/images/assets/tips-1.png';
import tipsAbove from '@/assets/images/assets/tips3.png';
import { GuideBubble } from '@/components/dialogs/GuideBubble';
import { GuideDialog, type GuideStep } from '@/components/dialogs/GuideDialog';
import { Carousel } from '@/components/media/Carousel';
import { Button, ButtonText } from '@/components/ui/Button';
import { Card } from '@/components/widgets/Card';
import { Toast } from '@/core/toast';

import { Group } from '../Group';

const CARDS = ['Start live trading', 'Verify your identity', 'Sign the agreement'];

function Carousels() {
  // The hook renders the group again when the window changes, so both carousels follow a rotation;
  // a window 390 wide gives them 342.
  const width = useWindowDimensions().width - 48;
  return (
    <Group title="Carousel">
      {[CARDS, CARDS.slice(0, 1)].map((items) => (
        <Carousel
          key={items.length}
          items={items}
          keyOf={(title) => title}
          renderItem={(title) => (
            <Card className="flex-1 flex-row items-center justify-between bg-background-50">
              <Text className="text-base font-medium text-text-900">{title}</Text>
              <Button className="h-9" onPress={() => Toast.success(title)}>
                <ButtonText>Open</ButtonText>
              </Button>
            </Card>
          )}
          width={width}
          height={72}
          turnsAfter={5000}
        />
      ))}
    </Group>
  );
}

const Continue = () => (
  <View className="self-end rounded-full bg-primary-950 px-5 py-2.5">
    <Text className="text-sm text-text-0">Continue</Text>
  </View>
);

function Guides() {
  const control = useRef<View>(null);
  const [top, setTop] = useState(0);
  // Undefined means that no step is open; otherwise this is an index into steps.
  const [current, setCurrent] = useState<number>();
  const steps: GuideStep[] = [
    {
      title: '1. Verify your identity',
      label: 'Upload a document, prove your address, show your face',
      picture: tipsBelow,
      control: <Continue />,
      onNext: () => setCurrent(1),
    },
    {
      title: '2. Create an account',
      label: 'Create or bind a trading account',
      picture: tipsAbove,
      control: <Continue />,
      onBack: () => setCurrent(0),
      onNext: () => setCurrent(undefined),
      doneText: 'Done',
    },
  ];

  function start() {
    // Both states are set inside the callback because the position is known only then, so step 0
    // never opens at an old height.
    control.current?.measureInWindow((_, y) => {
      setTop(y);
      setCurrent(0);
    });
  }

  // With nothing open the index falls to -1, so step is undefined while number stays 1. The
  // wrapper is not collapsable, since a native view must exist to be measured.
  return (
    <Group title="Guides">
      <View ref={control} collapsable={false}>
        <Button variant="outline" onPress={start}>
          <ButtonText>Over its control, then at the bottom</ButtonText>
        </Button>
      </View>
      <GuideBubble title="In the page" label="Points at what is above it" onClose={() => {}} />
      <GuideDialog
        step={steps[current ?? -1]}
        number={(current ?? 0) + 1}
        count={steps.length}
        place={current === 0 ? { top } : { bottom: 29 }}
        onClose={() => setCurrent(undefined)}
      />
    </Group>
  );
}

/** What leads a newcomer on. */
export function GuidesSection() {
  return (
    <>
      <Carousels />
      <Guides />
    </>
  );
}
