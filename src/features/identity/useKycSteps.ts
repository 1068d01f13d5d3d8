import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useLoaded } from '@/components/lists/useLoaded';
import { serverKycInfo, type KycStepForm, type KycSubmission } from '@/core/api/identityApi';
import { Toast } from '@/core/toast';
import { useAppSelector } from '@/store/hooks';
import { forceUpdateUserInfo, getLogin } from '@/store/session';
import { selectUserId } from '@/store/slice/AuthSlice';

import { draftOf } from './form/drafts';
import { useStepForm } from './form/useStepForm';
import { isLocked, statusOf } from './kycStatus';
import {
  blocksChange,
  blocksSubmission,
  FIRST_PLACE,
  moveOn,
  toKycTab,
  type KycTab,
} from './steps';
import { submitStep } from './submitStep';

const NO_STEPS: KycStepForm[] = [];

/** The clock by which loads and submissions are put in order. */
const now = (): number => performance.now();

interface KycStepsOptions {
  /** The reply to a submission has named a page on which the member goes on. */
  onPage: (url: string, formType: string) => void;
}

/** The steps in which a member proves who they are, the one in front, and its form. */
export function useKycSteps({ onPage }: KycStepsOptions) {
  const { t } = useTranslation('kyc');
  const memberId = useAppSelector(selectUserId);

  /** Answers to older requests know nothing of the last submission. */
  const validSince = useRef(0);
  const { data, status, reload, refresh } = useLoaded([], async () => {
    // The form begins with what their record says.
    if (memberId === undefined) await forceUpdateUserInfo();
    const requestedAt = now();
    const { data } = await serverKycInfo();
    if (!data) return { data };
    if (requestedAt < validSince.current) throw new Error('A submission has overtaken this');
    for (const step of data) {
      if (isLocked(statusOf(step))) draftOf(step.id).discard();
    }
    return { data: { steps: data, requestedAt } };
  });
  const steps = data?.steps ?? NO_STEPS;
  const requestedAt = data?.requestedAt ?? 0;
  const tabs = steps.map(toKycTab);

  const [place, setPlace] = useState(FIRST_PLACE);
  const [placedSteps, setPlacedSteps] = useState(steps);
  if (placedSteps !== steps) {
    setPlacedSteps(steps);
    setPlace(moveOn(place, steps));
  }
  const { index } = place;
  const form = useStepForm({ steps, index });

  /** How many changes of step and submissions are under way. */
  const [running, setRunning] = useState(0);
  async function whileBusy(work: () => Promise<void>): Promise<void> {
    setRunning((count) => count + 1);
    await work().finally(() => setRunning((count) => count - 1));
  }

  const askToComplete = ({ name }: KycTab): void =>
    Toast.show({
      message: name
        ? t('archive.completeTabBeforeContinue', { tabName: name })
        : t('archive.completeCurrentStepBeforeSubmit'),
    });

  function handleTabChange(target: number): void {
    if (target === index) return;
    const open = blocksChange(tabs, index, target);
    if (open) return askToComplete(open);
    setPlace({ index: target, isChosen: true });
    void whileBusy(refresh);
  }

  const [savedAt, setSavedAt] = useState(0);
  const isSubmitting = useRef(false);

  async function send({ formType }: KycTab, submission: KycSubmission): Promise<void> {
    const login = getLogin();
    const submitted = await submitStep(submission);
    if (submitted) form.discard();
    if (!submitted || getLogin() !== login) return;
    if (submitted.isAccepted) Toast.success(t('archive.submitSuccess'));
    setSavedAt(now());
    // Whoever has opened another step meanwhile stays there.
    setPlace((place) => (place.index === index ? { ...place, isChosen: false } : place));
    await refresh();
    if (submitted.url) onPage(submitted.url, formType);
  }

  async function submitCurrentTab(): Promise<void> {
    const tab = tabs[index];
    const open = blocksSubmission(tabs, index);
    if (open) return askToComplete(open);
    if (!tab || isSubmitting.current) return;
    isSubmitting.current = true;
    const wasValidSince = validSince.current;
    validSince.current = now();
    try {
      const submission = await form.prepare();
      if (submission) await whileBusy(() => send(tab, submission));
      else validSince.current = wasValidSince;
    } finally {
      isSubmitting.current = false;
    }
  }

  return {
    steps,
    tabs,
    index,
    form,
    isBusy: running > 0 || status === 'loading',
    /** The steps are not known, or the last submission is not in them yet. */
    hasFailed: (!data && status === 'failed') || requestedAt < savedAt,
    reload,
    refresh,
    handleTabChange,
    submitCurrentTab,
  };
}
