import { useTranslation } from 'react-i18next';

import { InfoList } from '@/components/lists/InfoList';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { NavigationService } from '@/core/navigation/NavigationService';

import { ACCOUNT_TAB, type AccountSheetProps } from './accountSheets';

/** Shows an account that was just opened, and leads on to it or to its first deposit. */
export function AccountCreatedSheet({
  created,
  isOpen,
  onClose,
  sheets,
}: AccountSheetProps<'created'>) {
  const { t } = useTranslation('accountManage');
  const { accountNumber, server_id, currency, leverage } = created;
  const isDemo = String(created.isReal) === '0';

  function goOn(): void {
    sheets.closeAll();
    if (isDemo) sheets.open({ kind: 'list', tab: ACCOUNT_TAB.DEMO });
    else if (accountNumber)
      NavigationService.confirmDeposit({ account: { value: accountNumber, server_id, currency } });
  }

  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('accountCreated')}
      subtitle={accountNumber && `ID:${accountNumber}`}
    >
      <InfoList
        viewClassName="my-4 rounded-xl border border-border-200 p-4"
        data={[
          { title: t('accountNickname'), value: created.accountNickname },
          { title: t('accountType'), value: created.open_account_type },
          { title: t('accountCurrency'), value: currency },
          { title: t('leverage'), value: leverage ? `1:${leverage}` : '' },
        ]}
      />
      {(isDemo || accountNumber) && (
        <DebounceButton
          text={isDemo ? t('view') : t('deposit')}
          debounceDelay={500}
          onPress={goOn}
        />
      )}
    </CustomActionsheet>
  );
}
