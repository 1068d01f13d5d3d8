import { useTranslation } from 'react-i18next';

import { List } from '@/components/lists/List';
import { ListItem } from '@/components/lists/ListItem';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectShowManageAccount } from '@/store/slice/ConfigSlice';

/** What has been done with the account, from where, and its end. */
export function AccountRows() {
  const { t } = useTranslation('securityCenter');
  const { navigate } = useAppNavigation();
  const isManageable = Number(useAppSelector(selectShowManageAccount)) !== 1;
  return (
    <List>
      <ListItem leftText={t('main.accountLogs')} onPress={() => navigate('logsTabView')} />
      <ListItem
        leftText={t('main.deviceManagement')}
        showBorder={isManageable}
        onPress={() => navigate('deviceManage')}
      />
      {isManageable && (
        <ListItem
          leftText={t('main.manageAccount')}
          showBorder={false}
          onPress={() => navigate('manageAccount')}
        />
      )}
    </List>
  );
}
