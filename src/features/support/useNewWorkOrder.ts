import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { useLoaded } from '@/components/lists/useLoaded';
import type { Id } from '@/core/api/shapes';
import { getWorkOrderAccounts, getWorkOrderConfig, submitWorkOrder } from '@/core/api/workOrderApi';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { UploadedFileItem } from '@/core/upload/prepareFile';
import { announce } from '@/shared/changes/announce';

import { addressesOf, findDefaultUrgency } from './newWorkOrder';
import { tellUnsent } from './tellUnsent';

const EMPTY = {
  time: '' as Id,
  type: '' as Id,
  account: '',
  content: '',
  orderid: '',
  files: [] as UploadedFileItem[],
};

export function useNewWorkOrder() {
  const { t } = useTranslation('workOrderCenter', { keyPrefix: 'new' });
  const { goBack } = useAppNavigation();
  const [isUploading, setUploading] = useState(false);

  const config = useLoaded([], getWorkOrderConfig);
  const optionsOf = (group: string) =>
    config.data?.find(({ id }) => String(id) === group)?.value ?? [];
  const urgencies = optionsOf('1');
  const urgencyOf = ({ time }: { time: Id }): Id =>
    time === '' ? (findDefaultUrgency(urgencies)?.value ?? '') : time;

  const accounts = useLoaded([], getWorkOrderAccounts);
  // Newcomers have none yet, and the most questions.
  const isAccountNeeded = accounts.data?.length !== 0;

  const form = useForm({
    initial: EMPTY,
    check: (values) => ({
      time: urgencyOf(values) === '' ? t('validation.urgencyRequired') : undefined,
      type: values.type === '' ? t('validation.typeRequired') : undefined,
      account: values.account || !isAccountNeeded ? undefined : t('validation.accountRequired'),
      content: values.content.trim() ? undefined : t('validation.issueRequired'),
    }),
    submit: ({ files, ...values }) =>
      announce(
        submitWorkOrder({ ...values, time: urgencyOf(values), images: addressesOf(files) }),
        t('submitSuccess'),
      ),
    onDone: goBack,
    onFailure: (failure) => tellUnsent(failure),
  });

  const urgency = urgencyOf(form.values);
  return {
    ...form,
    // The default, or that there is no account, can come after the member was told that one is missing.
    errors: {
      ...form.errors,
      time: urgency === '' ? form.errors.time : undefined,
      account: isAccountNeeded ? form.errors.account : undefined,
    },
    urgency,
    urgencies,
    types: optionsOf('2'),
    config,
    accounts,
    isUploading,
    setUploading,
  };
}
