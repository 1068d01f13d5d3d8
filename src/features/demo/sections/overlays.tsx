/*
 * Gives a button for each overlay, so that it can be opened by hand. Overlays are reached in three
 * ways: by an isOpen flag in local state, by calling open on a ref or on a dialog from
 * useGlobalAlertDialog, and by app-wide calls such as showLoading, Toast or a dispatch to the
 * store. Choice is the button used throughout, and Row is the line used inside sheets and the
 * dropdown. AlertForm is the content of one sheet and opens a second sheet from within it.
 */
import { useRef, useState } from 'react';
import { FlatList, Text, View } from 'react-native';

import { ActionsheetSuccess, type AlertDialogRef } from '@/components/dialogs/ActionsheetSuccess';
import { useGlobalAlertDialog } from '@/components/dialogs/AlertDialogProvider';
import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import {
  CustomActionsheet,
  type CustomActionsheetRef,
} from '@/components/sheets/CustomActionsheet';
import {
  PortalActionsheet,
  type PortalActionsheetRef,
} from '@/components/sheets/PortalActionsheet';
import {
  SuccessActionsheet,
  type SuccessActionsheetRef,
} from '@/components/sheets/SuccessActionsheet';
import { Button, ButtonText } from '@/components/ui/Button';
import { Dropdown } from '@/components/ui/Dropdown';
import { Input, InputField } from '@/components/ui/Input';
import { Touchable } from '@/components/widgets/Touchable';
import { hideLoading, showInfoDialog, showLoading } from '@/core/events';
import { Toast } from '@/core/toast';
import type { OpenOrderRecord, OrderMessageEvent } from '@/core/trading/types';
import { store } from '@/store';
import { setWithdrawBanTime, setWithdrawRiskSecurityText } from '@/store/slice/AuthSlice';
import { addMessageData } from '@/store/slice/OrderSlice';

import { Group } from '../Group';

/**
 * The space at the end keeps sentences apart when the text is repeated below.
 */
const LONG_TEXT =
  'A long text shows how a piece behaves when a translation needs more room than the English words. ';

const SYMBOLS = ['EURUSD', 'GBPUSD', 'USDJPY', 'XAUUSD', 'BTCUSD', 'US500', 'DE40', 'AAPL'];

/**
 * One sample for each kind of event, sent to the store from Notices. Each event name may occur
 * once only, because it serves as the React key there. The cast is needed since the deleted order
 * carries just four fields of its record.
 */
const MESSAGES: OrderMessageEvent[] = [
  { event: 'positionupdate', data: { TP: '1.09500', SL: '' } },
  { event: 'pendingupdate', data: { TP: '1.09500', SL: '1.07500', PRICE: '1.08000' } },
  {
    event: 'pendingdelete',
    data: { CMD: 2, VOLUME: 0.01, SYMBOL: 'EURUSD', OPEN_PRICE: 1.085 } as OpenOrderRecord,
  },
  { event: 'failed', data: { message: LONG_TEXT } },
  { event: 'report', data: {} },
];

function Choice({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Button variant="outline" onPress={onPress}>
      <ButtonText>{title}</ButtonText>
    </Button>
  );
}

/**
 * onPress may be left out, which still draws the row.
 */
function Row({ title, onPress }: { title: string; onPress?: () => void }) {
  return (
    <Touchable onPress={onPress} className="h-12 justify-center border-b border-border-50">
      <Text className="text-sm text-text-900">{title}</Text>
    </Touchable>
  );
}

/** A field, a list that takes the free height, and a button; a symbol opens a sheet of its own. */
function AlertForm({ onDone }: { onDone: () => void }) {
  // Belongs to the inner sheet only; the outer one is closed by its owner through onDone.
  const details = useRef<CustomActionsheetRef>(null);
  const [price, setPrice] = useState('');
  // The inner sheet is a single instance whose title is this state, so it serves all the rows.
  const [symbol, setSymbol] = useState('');
  // The symbols are listed twice, giving 16 rows to scroll. Names therefore repeat, and the index
  // has to be the key: EURUSD stands at 0 and again at 8.
  return (
    <View className="flex-1 gap-3 py-3">
      <Input>
        <InputField
          placeholder="Price"
          keyboardType="decimal-pad"
          value={price}
          onChangeText={setPrice}
        />
      </Input>
      <FlatList
        className="flex-1"
        data={SYMBOLS.concat(SYMBOLS)}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => (
          <Row
            title={item}
            onPress={() => {
              // The title is set together with the opening, so the sheet comes up under the name
              // of the pressed row and not the one before.
              setSymbol(item);
              details.current?.open();
            }}
          />
        )}
      />
      <Button onPress={onDone}>
        <ButtonText>Set alert</ButtonText>
      </Button>
      <CustomActionsheet ref={details} title={symbol} subtitle="Opened from another sheet">
        <Row title="Choose" onPress={() => details.current?.close()} />
      </CustomActionsheet>
    </View>
  );
}

function Sheets() {
  // One value drives both controlled sheets, so at most one of them is open; undefined closes
  // both.
  const [open, setOpen] = useState<'short' | 'form'>();
  const scrolling = useRef<PortalActionsheetRef>(null);
  const success = useRef<SuccessActionsheetRef>(null);
  // Shared by the rows, the form's button and the sheets' own onClose. The sheets are controlled,
  // so a dismissal has to come back here or the flag would still say open.
  const close = () => setOpen(undefined);
  // The first two buttons set the flag and the last two call refs. The footer of the scrolling
  // sheet closes it through the same ref that opened it, and the text is repeated 16 times so that
  // it outgrows the sheet's limit of 600.
  return (
    <Group title="Sheets">
      <Choice title="As high as its content" onPress={() => setOpen('short')} />
      <Choice title="With a field, a list and another sheet" onPress={() => setOpen('form')} />
      <Choice title="Scrolling, with a footer" onPress={() => scrolling.current?.open()} />
      <Choice title="Success" onPress={() => success.current?.open()} />

      <CustomActionsheet isOpen={open === 'short'} onClose={close} title="Sort by">
        {['Name', 'Change today', 'Spread'].map((title) => (
          <Row key={title} title={title} onPress={close} />
        ))}
      </CustomActionsheet>
      <CustomActionsheet
        isOpen={open === 'form'}
        onClose={close}
        title="Price alert"
        snapPoints={[80]}
      >
        <AlertForm onDone={close} />
      </CustomActionsheet>
      <PortalActionsheet
        ref={scrolling}
        title="Terms of the promotion"
        subtitle="Read to the end"
        maxDynamicContentSize={600}
        footerComponent={
          <Button className="m-3" onPress={() => scrolling.current?.close()}>
            <ButtonText>Accept</ButtonText>
          </Button>
        }
      >
        <Text className="p-4 text-sm leading-6 text-text-700">{LONG_TEXT.repeat(16)}</Text>
      </PortalActionsheet>
      <SuccessActionsheet ref={success} title="Copy trading started">
        <Text className="text-center text-sm text-text-700">
          The next trade of the signal is yours too.
        </Text>
      </SuccessActionsheet>
    </Group>
  );
}

function Dropdowns() {
  // The dropdown gets this ref to find its anchor. The wrapping View is marked as not collapsable
  // because Android may otherwise drop a View that only does layout, leaving nothing to measure.
  const anchor = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  // Choosing a row only closes the dropdown; no selection is kept.
  const close = () => setOpen(false);
  return (
    <Group title="Dropdown">
      <View ref={anchor} collapsable={false}>
        <Choice title="Under its anchor" onPress={() => setOpen(true)} />
      </View>
      <Dropdown isOpen={isOpen} label="Symbols" anchor={anchor} onClose={close} maxHeight={200}>
        <View className="px-3">
          {SYMBOLS.slice(0, 3).map((symbol) => (
            <Row key={symbol} title={symbol} onPress={close} />
          ))}
        </View>
      </Dropdown>
    </Group>
  );
}

function Dialogs() {
  const question = useRef<AlertDialogRef>(null);
  const long = useRef<AlertDialogRef>(null);
  // Called without a name this gives the dialog behind the button for a missing account; the two
  // calls below pick theirs by name.
  const account = useGlobalAlertDialog();
  const withdrawLimit = useGlobalAlertDialog('withdrawLimit');
  const vpnRisk = useGlobalAlertDialog('vpnRisk');
  // The question and the long dialog are rendered here and opened by ref, while the others are
  // only asked to open and have no element in this group. The long one repeats its label 12 times
  // and stacks its buttons, to show how it copes with too much text.
  return (
    <Group title="Dialogs">
      <Choice title="Question" onPress={() => question.current?.open()} />
      <Choice title="Long text, tall buttons" onPress={() => long.current?.open()} />
      <Choice
        title="Information"
        onPress={() =>
          showInfoDialog({
            title: 'Trading restricted',
            content: LONG_TEXT,
            timer: '2026-01-31 12:00:00',
          })
        }
      />
      <Choice title="No account yet" onPress={() => account.open()} />
      <Choice
        title="Withdrawals blocked for 5 seconds"
        onPress={() => {
          // Store updates are synchronous, so the reason and the ban time are both in place before
          // the dialog opens. Opening first could show it with the values of an earlier press.
          store.dispatch(setWithdrawRiskSecurityText('a changed phone number'));
          store.dispatch(setWithdrawBanTime(5));
          withdrawLimit.open();
        }}
      />
      <Choice title="VPN detected" onPress={() => vpnRisk.open()} />

      <ActionsheetSuccess
        ref={question}
        title="Stop copying?"
        label="Open positions stay open until you close them."
      />
      <ActionsheetSuccess
        ref={long}
        title={LONG_TEXT}
        label={LONG_TEXT.repeat(12)}
        leftButtonText={LONG_TEXT}
        rightButtonText="Continue"
        stackButtons
        wrapButtonText
      />
    </Group>
  );
}

/**
 * Toasts and the loading overlay are plain calls, banners start from a message put in the store,
 * and the region warning is drawn in place.
 */
function Notices() {
  return (
    <Group title="Notices">
      <Choice title="Toast" onPress={() => Toast.success('Copied to clipboard')} />
      <Choice title="Long toast" onPress={() => Toast.error(LONG_TEXT, 4000)} />
      <Choice
        title="Loading for 3 seconds"
        onPress={() => {
          showLoading({ text: 'Checking your identity' });
          // The timer is not tied to the component, so the overlay is taken away after three
          // seconds even if the section has been left meanwhile.
          setTimeout(hideLoading, 3000);
        }}
      />
      {MESSAGES.map((message) => (
        <Choice
          key={message.event}
          title={`Banner: ${message.event}`}
          onPress={() => store.dispatch(addMessageData(message))}
        />
      ))}
      <TradeRegionWarning roundedTop />
    </Group>
  );
}

/**
 * The groups share no state, so their order here is only the order on the page.
 */
export function OverlaysSection() {
  return (
    <>
      <Sheets />
      <Dropdowns />
      <Dialogs />
      <Notices />
    </>
  );
}
