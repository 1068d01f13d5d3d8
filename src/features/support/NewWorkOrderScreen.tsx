/*
 * Draws the form for a new work order and leaves its state and sending to useNewWorkOrder. Most
 * controls read a value from that hook and write back a patch with a single key through set, so a
 * change to one leaves the others to the hook. While the form is busy, the selects and the
 * uploader are locked and the button shows it is loading. Running uploads disable only the button,
 * so the member can go on filling in the rest.
 */
import { useTranslation } from 'react-i18next';

import { boxClass, Field } from '@/components/forms/Field';
import { ModernFileUploader } from '@/components/forms/FileUploader/ModernFileUploader';
import { FilteredField } from '@/components/forms/FilteredField';
import { Textarea } from '@/components/forms/Textarea';
import { FormPage } from '@/components/page/FormPage';
import { FormSection } from '@/components/page/FormSection';
import { useColors } from '@/components/theme/ColorMode';
import { Input } from '@/components/ui/Input';
import { Card } from '@/components/widgets/Card';
import { DebounceButton } from '@/components/widgets/DebounceButton';

import { ConfiguredSelect } from './ConfiguredSelect';
import { DepositAccountSelect } from './DepositAccountSelect';
import { filterOrderNumber } from './newWorkOrder';
import { useNewWorkOrder } from './useNewWorkOrder';

/** Asks the support something. */
export default function NewWorkOrderScreen() {
  const { t } = useTranslation('workOrderCenter');
  // Needed because placeholderTextColor takes a colour value and not a class name.
  const colors = useColors();
  const form = useNewWorkOrder();
  // Both selects share this one config, so a failed load turns both into retry buttons, and either
  // of them reloads for both. The urgency select reads form.urgency and not values.time, although
  // a choice is written to time and its error is found under errors.time.
  const { values, errors, set, field, config, isBusy } = form;
  // The error is split off for the Field and for boxClass, and only the rest is spread onto the
  // Textarea. The spread comes first there, so the props written after it win.
  const { error, ...content } = field('content');

  return (
    <FormPage
      title={t('newTitle')}
      isSending={isBusy}
      footer={
        <DebounceButton
          text={t('new.submit')}
          loading={isBusy}
          disabled={form.isUploading}
          onPress={form.submit}
        />
      }
    >
      <Card size="sm" className="pb-0">
        <ConfiguredSelect
          title={t('new.urgency')}
          config={config}
          options={form.urgencies}
          value={form.urgency}
          error={errors.time}
          disabled={isBusy}
          onChange={(time) => set({ time })}
        />
        <ConfiguredSelect
          title={t('new.type')}
          config={config}
          options={form.types}
          value={values.type}
          error={errors.type}
          disabled={isBusy}
          onChange={(type) => set({ type })}
        />
        <Field title={t('new.account')} error={errors.account}>
          <DepositAccountSelect
            accounts={form.accounts}
            value={values.account}
            disabled={isBusy}
            onChange={(account) => set({ account })}
          />
        </Field>
        <Field title={t('new.issue')} error={error}>
          <Textarea
            {...content}
            aria-label={t('new.issue')}
            placeholder={t('new.issuePlaceholder')}
            className={boxClass(error)}
            style={{ height: 120 }}
          />
        </Field>
        <FormSection title={t('new.orderId')}>
          <Input className="border-border-200">
            <FilteredField
              aria-label={t('new.orderId')}
              placeholder={t('new.orderIdPlaceholder')}
              placeholderTextColor={colors.text500}
              autoCapitalize="none"
              autoCorrect={false}
              value={values.orderid}
              filter={filterOrderNumber}
              onChangeText={(orderid) => set({ orderid })}
            />
          </Input>
        </FormSection>
        <FormSection title={t('new.attachment')}>
          <ModernFileUploader
            maxCount={10}
            selectedFiles={values.files}
            onFilesChange={(files) => set({ files })}
            onUploadStatusChange={form.setUploading}
            disabled={isBusy}
          />
        </FormSection>
      </Card>
    </FormPage>
  );
}
