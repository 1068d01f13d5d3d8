import { useRef } from 'react';

import { TextField } from '@/components/forms/Field';
import { useForm } from '@/components/forms/useForm';
import {
  CustomActionsheet,
  type CustomActionsheetRef,
} from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Button, ButtonText } from '@/components/ui/Button';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { pause } from '@/core/pause';
import { Toast } from '@/core/toast';

import { Group } from '../Group';

/** As a payment channel names what it wants to know. */
const FIELDS = [
  { key: 'bank.name', title: 'Bank' },
  { key: 'bank.branch', title: 'Branch' },
  { key: 'holder', title: 'Account holder' },
  { key: 'iban', title: 'IBAN' },
];

function BankForm({ onDone }: { onDone?: () => void }) {
  const form = useForm({
    initial: Object.fromEntries(FIELDS.map(({ key }) => [key, ''])),
    check: (values) =>
      Object.fromEntries(
        FIELDS.map(({ key, title }) => [key, values[key] ? undefined : `${title} is missing`]),
      ),
    async submit(values) {
      await pause(1500);
      Toast.success(JSON.stringify(values));
    },
    onDone,
  });
  return (
    <>
      {FIELDS.map(({ key, title }) => (
        <TextField key={key} title={title} {...form.field(key)} />
      ))}
      <DebounceButton text="Save" loading={form.isBusy} onPress={form.submit} />
    </>
  );
}

/** Forms whose fields are known only when the server has named them. */
export function FormsSection() {
  const sheet = useRef<CustomActionsheetRef>(null);
  return (
    <>
      <Group title="Form">
        <BankForm />
      </Group>
      <Group title="Form in a sheet">
        <Button variant="outline" onPress={() => sheet.current?.open()}>
          <ButtonText>Add a bank account</ButtonText>
        </Button>
        <CustomActionsheet ref={sheet} title="Bank account">
          <SheetScrollView contentContainerClassName="py-4">
            <BankForm onDone={() => sheet.current?.close()} />
          </SheetScrollView>
        </CustomActionsheet>
      </Group>
    </>
  );
}
