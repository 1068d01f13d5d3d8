/*
 * Lays out the page on which a copy is set up or edited, with all of its state coming from
 * `useCopySetup`. The sections receive the form's values and write back partial changes through
 * `set`. The footer button calls `setup.next`, and `step` then decides which sheet is open:
 * "rules" shows the cancellation instructions, whose confirmation leads to "password", where the
 * password goes to `setup.confirm`. Once `setup.outcome` is defined, the success sheet opens and
 * leads either to the list of copies or back.
 */
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { FormPage } from '@/components/page/FormPage';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { AgreementTick } from '../../pieces/agreement/AgreementTick';
import { SignalAccountSelector } from '../accounts/SignalAccountSelector';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { ConfirmCopyModal } from './ConfirmCopyModal';
import { FollowInfoSection } from './FollowInfoSection';
import { MatchRuleSection } from './MatchRuleSection';
import { SetupSection } from './SetupSection';
import { SignalHeader } from './SignalHeader';
import { StopLossSection } from './StopLossSection';
import { SubscriptionCancellationInstructions } from './SubscriptionCancellationInstructions';
import { SubscriptionSection } from './SubscriptionSection';
import { SymbolSelectionSection } from './SymbolSelectionSection';
import { isSubscribed } from './terms';
import { useCopySetup } from './useCopySetup';

/** Where a member sets up how a signal is copied onto an account, or changes that. */
export function CopySetup({ product }: { product: TwinProduct }) {
  const t = useTwinText(product, 'setup');
  // Titles of the account section come from this shared namespace, whereas `t` and `releases`
  // depend on the product.
  const { t: section } = useTranslation('originDetail');
  // Needed for one fallback: the password sheet shows this label when the signal has no name.
  const releases = useTwinText(product, 'releases');
  const { returnTo, goBack } = useAppNavigation();
  // Sections that need a chosen account or symbols read them from here too: the match rules stay
  // disabled until an account is picked and at least one symbol is selected. `setup.multiplier` is
  // a ref handed down to the stepper, through which a multiplier still being typed can be settled.
  const setup = useCopySetup(product);
  const { signal, isEdit, accounts, form, symbols, step, setStep } = setup;
  // Errors are keyed by section, so each one appears under the part it concerns. The money limits
  // get the whole object, because they show two errors of their own, and appear just for products
  // with `hasMoneyLimits`.
  const { values, errors, set } = form;
  // Shared by the footer button and the title of the password sheet, so both name the same action.
  const submitText = t(isEdit ? 'buttons.confirmEdit' : 'buttons.confirmFollow');
  // Closing either sheet returns to the bare form and changes no value. Both sheets compare the
  // same `step`, so they can't be open together.
  const close = () => setStep('form');

  return (
    <FormPage
      title={t(isEdit ? 'titleEdit' : 'title')}
      isSending={setup.isSending}
      footer={
        <DebounceButton
          text={submitText}
          debounceDelay={500}
          loading={setup.isBusy}
          onPress={setup.next}
        />
      }
    >
      <SignalHeader signal={signal} />
      <SetupSection title={section('followAccount.title')} error={errors.account}>
        <SignalAccountSelector
          accounts={accounts}
          title={section('followAccount.title')}
          placeholder={section('followAccount.placeholder')}
          onPick={setup.pickAccount}
          hasError={Boolean(errors.account)}
        />
      </SetupSection>
      <SymbolSelectionSection
        product={product}
        offered={setup.offered}
        chosen={symbols}
        onChange={(symbols) => set({ symbols })}
        status={setup.signalSymbols.status}
        onRetry={setup.signalSymbols.reload}
        error={errors.symbols}
      />
      {isSubscribed(signal) && (
        <SubscriptionSection
          product={product}
          prices={signal}
          form={values}
          isEdit={isEdit}
          onChange={set}
          error={errors.subscription}
        />
      )}
      <FollowInfoSection
        multiplier={setup.multiplier}
        form={values}
        onChange={set}
        error={errors.times}
      />
      {product.setup.hasMoneyLimits && (
        <StopLossSection form={values} onChange={set} errors={errors} />
      )}
      <MatchRuleSection
        form={values}
        onChange={set}
        symbols={symbols}
        suffixes={setup.suffixes}
        accountSymbols={setup.accountSymbols}
        noSuffix={t('suffix.noSuffix')}
        disabled={!accounts.chosen || symbols.length === 0}
      />
      <AgreementTick
        type={product.agreement}
        agrees={values.agrees}
        onToggle={() => set({ agrees: !values.agrees })}
        error={errors.agrees}
      />

      <SubscriptionCancellationInstructions
        product={product}
        isOpen={step === 'rules'}
        onClose={close}
        onConfirm={() => setStep('password')}
      />
      <ConfirmCopyModal
        product={product}
        isOpen={step === 'password'}
        onClose={close}
        submitText={submitText}
        name={signal.signal_name || releases('form.signalName')}
        isBusy={setup.isBusy}
        onConfirm={(password) => void setup.confirm(password)}
      />
      <ActionsheetSuccess
        isOpen={setup.outcome !== undefined}
        title={t(isEdit ? 'messages.editSuccess' : 'messages.followSuccess')}
        label={setup.outcome}
        rightButtonText={t('buttons.view')}
        onConfirm={() => returnTo(product.routes.copies, { tabIndex: 2 })}
        onCancel={goBack}
      />
    </FormPage>
  );
}
