import { useTranslation } from 'react-i18next';

import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { NavigationService } from '@/core/navigation/NavigationService';

import type { AccountSheetProps } from './accountSheets';
import { AccountTextField } from './AccountTextField';
import { ChoiceField } from './ChoiceField';
import { OpeningRefused } from './OpeningRefused';
import { useOpenAccountForm } from './useOpenAccountForm';

/** Opens an account on one of the platform's trade servers. */
export function CreateAccountSheet(props: AccountSheetProps<'create'>) {
  const { isOpen, onClose, sheets } = props;
  const { t } = useTranslation(['externalCreateAccount', 'accountManage']);
  const { nickname, choices, hasGroups, errors, isBusy, submit, refusal, forgetRefusal } =
    useOpenAccountForm(props);
  return (
    <>
      <FormSheet
        isOpen={isOpen}
        onClose={onClose}
        title={t('accountManage:createPlatformAccount')}
        keyboardVerticalOffset={220}
      >
        <SheetForm submitText={t('btnCreate')} isBusy={isBusy} onSubmit={submit}>
          <AccountTextField
            {...nickname}
            title={t('labelNickName')}
            placeholder={t('phNickName')}
            isCounted
          />
          <ChoiceField
            label={t('labelServer')}
            title={t('titleServer')}
            choice={choices.server}
            error={errors.server}
          />
          <ChoiceField
            label={t('labelAccountType')}
            title={t('titleAccountType')}
            choice={choices.type}
            error={errors.type}
          />
          <ChoiceField
            label={t('labelCurrency')}
            title={t('titleCurrency')}
            choice={choices.currency}
            error={errors.currency}
          />
          {hasGroups && (
            <ChoiceField
              label={t('titleOpenMtGroup')}
              title={t('titleOpenMtGroup')}
              choice={choices.group}
              error={errors.group}
            />
          )}
          <ChoiceField
            label={t('labelLeverage')}
            title={t('titleLeverage')}
            choice={choices.leverage}
            error={errors.leverage}
          />
        </SheetForm>
      </FormSheet>
      <OpeningRefused
        refusal={refusal}
        onClose={forgetRefusal}
        onImprove={() => {
          forgetRefusal();
          sheets.closeAll();
          NavigationService.goToArchive();
        }}
      />
    </>
  );
}
