/*
 * Shows form inputs in several states, with small local handlers where a server would answer.
 * Codes checks a typed code against a constant and reports back through a ref, while Passwords and
 * Upload keep their values in local state. ContentReview is the most involved: a rate-limit hook
 * and a review hook are wired together, and both feed the hint, the button and the dialog.
 * Deposits draws one requirement before and after it is met.
 */
import { useRef, useState, type ComponentProps } from 'react';
import { Text } from 'react-native';

import { AIOptimizeReviewDialog } from '@/components/forms/AIOptimizeReviewDialog';
import { CodeInput, type VerificationCodeInputRef } from '@/components/forms/CodeInput';
import { ModernFileUploader } from '@/components/forms/FileUploader/ModernFileUploader';
import { PasswordInput } from '@/components/forms/PasswordInput';
import { VerificationCodeInput } from '@/components/forms/VerificationCodeInput';
import { useAIContentReview } from '@/components/hooks/useAIContentReview';
import { useCheckContentLimitOnPageLifecycle } from '@/components/hooks/useCheckContentLimitOnPageLifecycle';
import { Input, InputField } from '@/components/ui/Input';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { MinimumDepositNoticeCard } from '@/components/widgets/MinimumDepositNoticeCard';
import { SubmitRateLimitHint } from '@/components/widgets/SubmitRateLimitHint';
import { Toast } from '@/core/toast';
import type { UploadedFileItem } from '@/core/upload/prepareFile';

import { Group } from '../Group';

const RIGHT_CODE = '123456';

function Codes() {
  // The result of a check goes to the input through this ref and not through props, so only the
  // first CodeInput can show success or error.
  const code = useRef<VerificationCodeInputRef>(null);
  const [text, setText] = useState('');
  // Runs with the completed code: 123456 marks the input as successful, while 654321 puts an error
  // under it that names the right code.
  const check = (value: string) => {
    if (value === RIGHT_CODE) code.current?.setSuccess(true);
    else code.current?.setError(`Wrong code. Try ${RIGHT_CODE}.`);
  };
  // The phone code's sender rejects at once with a plain object, not an Error, so that input gets
  // to show a refused request without any server.
  return (
    <Group title="Verification codes">
      <CodeInput
        ref={code}
        title="Email code"
        onCodeComplete={check}
        onSendCode={async () => Toast.success('Code sent')}
      />
      <CodeInput title="Fund password" isSendCode={false} maskValue />
      <CodeInput
        title="Phone code, asked for too soon"
        onSendCode={() => Promise.reject({ code: 20014, data: { sy_get_code_time: 45 } })}
      />
      <VerificationCodeInput value={text} onChangeText={setText} onSendCode={async () => {}} />
      <VerificationCodeInput disabled />
    </Group>
  );
}

function Passwords() {
  const [password, setPassword] = useState('');
  // One value and one setter are spread into three inputs, so typing in one fills all three and
  // their rule and error displays can be compared on the same text.
  const field = { value: password, onChangeText: setPassword };
  return (
    <Group title="Passwords">
      <PasswordInput {...field} />
      <PasswordInput {...field} showRules />
      <PasswordInput {...field} showRules showValidation showError />
      <PasswordInput value="password" disabled />
    </Group>
  );
}

/**
 * Holds the file list so that each use in Uploads has a list of its own. The props are spread
 * last, so a caller that passes selectedFiles or onFilesChange replaces the local state.
 */
function Upload(props: ComponentProps<typeof ModernFileUploader>) {
  const [files, setFiles] = useState<UploadedFileItem[]>([]);
  return <ModernFileUploader selectedFiles={files} onFilesChange={setFiles} {...props} />;
}

function Uploads() {
  return (
    <Group title="Uploads">
      <Upload />
      <Upload uploadTypes={['image']} maxCount={1} />
      <Upload autoUpload={false} />
      <Upload disabled />
      <Upload uploadTypes={['pdf']} className="self-start">
        <Text className="py-3 text-sm text-info-500">Attach a PDF file</Text>
      </Upload>
    </Group>
  );
}

function ContentReview() {
  // The names here must equal the keys in fields below, because edits and reviewed values are
  // written back by key.
  const [texts, setTexts] = useState({ signalName: '', description: '' });
  // The limit lives in this hook; its apply function is handed to the review hook, so a limit met
  // during a submit reaches the hint and the button below.
  const { submitRateLimit, setSubmitRateLimit, applySubmitRateLimit } =
    useCheckContentLimitOnPageLifecycle({ scene: 'this_follow' });
  const { checking, dialogItems, aiDialogRef, submitWithContentReview, handleAIDialogSubmit } =
    useAIContentReview({
      scene: 'this_follow',
      applySubmitRateLimit,
      // Only the keys present in changed are replaced; a new description alone leaves signalName
      // as it was.
      onValuesChange: (changed) => setTexts({ ...texts, ...changed }),
      onAllPassed: (changed) => Toast.success(Object.values(changed).join(' / ')),
    });

  // Rebuilt on each render from texts, so the inputs and submit read the same current values.
  const fields = [
    { key: 'signalName', title: 'Signal name', value: texts.signalName, maxLength: 40 },
    {
      key: 'description',
      title: 'Trading introduction',
      value: texts.description,
      maxLength: 500,
      multiline: true,
    },
  ];
  // Passes the bare key and value pairs first, then the full fields with aiValue starting as the
  // written text, then a callback. The empty catch keeps a rejected submit from becoming an
  // unhandled rejection.
  const submit = () =>
    submitWithContentReview(
      fields.map(({ key, value }) => ({ key, value })),
      fields.map((field) => ({ ...field, aiValue: field.value })),
      () => Toast.success('Submitted as written'),
    ).catch(() => {});

  // While submitRateLimit is not null the hint is shown and the button is disabled. The end of the
  // countdown sets it to null, which removes the hint and frees the button in one render.
  return (
    <Group title="Content review">
      <Text className="text-xs text-text-500">
        The sandbox objects to “guaranteed”, “risk-free” and “get rich”.
      </Text>
      {fields.map(({ key, title, value }) => (
        <Input key={key}>
          <InputField
            placeholder={title}
            value={value}
            onChangeText={(text) => setTexts({ ...texts, [key]: text })}
          />
        </Input>
      ))}
      {submitRateLimit && (
        <SubmitRateLimitHint {...submitRateLimit} onCountdownEnd={() => setSubmitRateLimit(null)} />
      )}
      <DebounceButton
        text="Submit"
        loading={checking}
        disabled={submitRateLimit !== null}
        onPress={submit}
      />
      <AIOptimizeReviewDialog
        ref={aiDialogRef}
        items={dialogItems}
        onSubmit={handleAIDialogSubmit}
      />
    </Group>
  );
}

function Deposits() {
  // The amounts must agree by hand, as nothing computes them: 500 less 120.5 leaves 379.5.
  const requirement = {
    minimumAmount: 500,
    paidAmount: 120.5,
    remainingAmount: 379.5,
    currency: 'USD',
    isLocked: true,
    isSatisfied: false,
  };
  // The second card copies the requirement and overrides three values: with 800 paid of 500 the
  // remainder is given as 0, not -300.
  return (
    <Group title="Minimum deposit">
      <MinimumDepositNoticeCard requirement={requirement} />
      <MinimumDepositNoticeCard
        requirement={{ ...requirement, paidAmount: 800, remainingAmount: 0, isSatisfied: true }}
      />
    </Group>
  );
}

/** Codes, passwords, uploads and the review of texts, in their states. */
export function InputsSection() {
  return (
    <>
      <Codes />
      <Passwords />
      <Uploads />
      <ContentReview />
      <Deposits />
    </>
  );
}
