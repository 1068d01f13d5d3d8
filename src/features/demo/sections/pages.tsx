/*
 * Draws the parts that pages are built from, filled with fixed sample content: headers, a form
 * section with its footer, rows, information lists, attachments, a step wizard and the view for no
 * data. Each group stands alone and PagesSection stacks them. Only Rows keeps state, the chosen
 * currency; back buttons and most rows get a handler that does nothing, so pressing them leaves
 * the page as it is.
 */
import { Asset } from 'expo-asset';
import { useState } from 'react';
import { Text, View } from 'react-native';

import noData from '@/assets/images/base/no-data.png';
import success from '@/assets/images/base/success.png';
import documentary from '@/assets/images/home/documentary.png';
import { InfoList } from '@/components/lists/InfoList';
import { List } from '@/components/lists/List';
import { ListItem } from '@/components/lists/ListItem';
import { NoDataView } from '@/components/lists/NoDataView';
import { ImageGallery } from '@/components/media/ImageGallery';
import { Footer } from '@/components/page/Footer';
import { FormSection } from '@/components/page/FormSection';
import { NavHeader } from '@/components/page/NavHeader';
import { ProgressStep } from '@/components/steps/ProgressStep';
import { ProgressSteps } from '@/components/steps/ProgressSteps';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { Input, InputField } from '@/components/ui/Input';
import { ProfitRate } from '@/components/widgets/ProfitRate';

import { Group } from '../Group';

/**
 * Passed as a title, a row's text and a value, to show how each handles text that does not fit on
 * one line.
 */
const LONG_TEXT =
  'A long text shows how a piece behaves when a translation needs more room than the English words';

/**
 * The name is both the React key and the value kept as the selection, so names must differ. An
 * entry without isClosed counts as open.
 */
const CURRENCIES = [
  { emoji: '💶', name: 'Euro' },
  { emoji: '💵', name: 'US dollar' },
  { emoji: '💴', name: 'Yen', isClosed: true },
];

/**
 * Given where a part takes a press handler but the demo has nowhere to go; in the headers it
 * stands in for going back.
 */
const stay = () => {};

function Headers() {
  // Three cases: a plain title with a border, a title too long for its line beside a slot on the
  // right, and a transparent header. The last sits in a coloured box of fixed height, since its
  // background would not be noticeable otherwise.
  return (
    <Group title="Page headers">
      <NavHeader title="Account details" onBackPress={stay} showBorder />
      <NavHeader
        title={LONG_TEXT}
        onBackPress={stay}
        showRight
        rightSlot={<Icon name="setting" size={20} className="text-text-900" />}
      />
      <View className="h-28 overflow-hidden rounded-lg bg-primary-500">
        <NavHeader title="Over a picture" backgroundColor="transparent" onBackPress={stay} />
      </View>
    </Group>
  );
}

/**
 * The input has no value or handler and the buttons have no onPress, so this group is about layout
 * alone. Both buttons take flex-1 and thereby share the footer's width equally.
 */
function Forms() {
  return (
    <Group title="Form sections and footer">
      <FormSection title="Account name" required className="mb-0">
        <Input>
          <InputField placeholder="Name" />
        </Input>
      </FormSection>
      <Footer className="flex-row gap-3 px-0">
        <Button className="flex-1 bg-background-200">
          <ButtonText className="text-text-900">Save draft</ButtonText>
        </Button>
        <Button className="flex-1 bg-[#F59E0B]">
          <ButtonText className="text-text-label-black">Submit</ButtonText>
        </Button>
      </Footer>
    </Group>
  );
}

function Rows() {
  // Holds a currency's name, and Euro must match an entry of CURRENCIES for a row to be ticked at
  // the start.
  const [selected, setSelected] = useState('Euro');
  // The second list works as a single choice: the row whose name equals the state shows a tick,
  // and the others hold an empty box in its place so that the texts do not shift. The closed
  // currency is disabled, faded and without a border, so Yen cannot become the selection.
  return (
    <>
      <List
        title="Preferences"
        subTitle="Rows lead on, show a value or hold a control"
        className="mb-0"
      >
        <ListItem leftText="Language" rightText="English" onPress={stay} />
        <ListItem
          leftIcon="secret-key"
          leftText="Fund password"
          leftSubText="Asked for with every withdrawal"
          rightText="Not set"
          rightTextClassName="text-error-500"
          onPress={stay}
        />
        <ListItem leftText="Version" rightText="2.15.1" useRightIcon={false} />
        <ListItem leftText={LONG_TEXT} rightText="A long value too" onPress={stay} />
        <ListItem
          leftText="Leverage"
          rightText="1 : 500"
          footer="A change applies to new positions only."
          showBorder={false}
          onPress={stay}
        />
      </List>
      <List title="Choice" className="mb-0">
        {CURRENCIES.map(({ emoji, name, isClosed = false }) => (
          <ListItem
            key={name}
            leftSlot={<Text className="text-xl">{emoji}</Text>}
            leftText={name}
            rightSlot={
              selected === name ? (
                <Icon name="gou" size={20} className="text-primary-500" />
              ) : (
                <View className="size-5" />
              )
            }
            disabled={isClosed}
            className={isClosed ? 'opacity-40' : undefined}
            showBorder={!isClosed}
            onPress={() => setSelected(name)}
          />
        ))}
      </List>
    </>
  );
}

function Details() {
  // A value may be a string, a number or an element, and one row of each is given, along with a
  // long comment that brings its own text classes.
  return (
    <Group title="Information rows">
      <InfoList
        data={[
          { title: 'Order', value: '#1029384756' },
          { title: 'Volume', value: 0.5 },
          {
            title: 'Profit',
            value: <ProfitRate value={-12.3} showPercentage={false} className="text-xs" />,
          },
          { title: 'Comment', value: LONG_TEXT, valueClassName: 'text-xs text-text-500' },
        ]}
      />
    </Group>
  );
}

/**
 * Builds the list at render time, because the address of a shipped picture is known only from its
 * asset.
 */
function Attachments() {
  // The ending tells pictures from documents, and addresses of shipped files may lack it.
  const pictures = [noData, success, documentary].map(
    (picture) => `${Asset.fromModule(picture as number).uri}#.png`,
  );
  // The gallery takes one string, so join puts commas between the three picture addresses and the
  // two document paths, five entries in all. The added ending is a URL fragment: it marks an
  // address as a picture without changing which file is loaded.
  return (
    <Group title="Attachments">
      <ImageGallery
        thumbnailResizeMode="contain"
        imageList={[...pictures, '/files/statement.pdf', '/files/letter.docx'].join()}
      />
    </Group>
  );
}

/**
 * The labels double as React keys and so have to differ. The index counts from 0 and the text from
 * 1, so the step labelled Done reads Content of step 3.
 */
function Wizard() {
  // The box has a fixed height because the wizard sits inside a longer page and would otherwise
  // have no bounds of its own; the zero offsets keep its buttons at the edges of that box.
  return (
    <Group title="Step wizard">
      <View className="h-72">
        <ProgressSteps topOffset={8} marginBottom={16}>
          {['Verify', 'Bind the authenticator', 'Done'].map((label, index) => (
            <ProgressStep
              key={label}
              label={label}
              buttonHorizontalOffset={0}
              buttonBottomOffset={0}
            >
              <Text className="text-sm text-text-700">{`Content of step ${index + 1}`}</Text>
            </ProgressStep>
          ))}
        </ProgressSteps>
      </View>
    </Group>
  );
}

/** Headers, rows and what else pages are made of. */
export function PagesSection() {
  // The view for no data needs no state or handlers, so it is written out here, once with its
  // defaults and once with its own text and size.
  return (
    <>
      <Headers />
      <Forms />
      <Rows />
      <Details />
      <Attachments />
      <Wizard />
      <Group title="Nothing to show">
        <NoDataView />
        <NoDataView text="No open positions" width={90} height={60} />
      </Group>
    </>
  );
}
