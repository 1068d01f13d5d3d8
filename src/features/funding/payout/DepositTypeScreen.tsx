import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { Page } from '@/components/page/Page';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { Card } from '@/components/widgets/Card';
import { Loading } from '@/components/widgets/Loading';
import type { PayoutKind, WithdrawAccount } from '@/core/api/fundingApi';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { DeleteConfirmActionsheet } from './DeleteConfirmActionsheet';
import { getDeleteMessage } from './limitRules';
import { PayoutAccountRow, type PayoutAction } from './PayoutAccountRow';
import { usePayoutAccounts, type ShownPayoutGroup } from './usePayoutAccounts';
import { usePayoutDeletion } from './usePayoutDeletion';
import { WithdrawLimitTip } from './WithdrawLimitTip';

/** The places that the member's withdrawals can be paid to. */
export default function DepositTypeScreen() {
  const { t } = useTranslation('depositType');
  const { goToCurrencyWallet, goToAddBankCard } = useAppNavigation();
  const { groups, isLoading, hasFailed, reload, forget } = usePayoutAccounts();
  const deletion = usePayoutDeletion(forget);
  const rule = groups.find(({ kind }) => kind === deletion.pending?.kind)?.rule;

  function add(kind: PayoutKind): void {
    if (kind === 'trc20') goToCurrencyWallet({ isEdit: false });
    else goToAddBankCard({ type: kind, isEdit: false });
  }

  function act(action: PayoutAction, kind: PayoutKind, editData: WithdrawAccount): void {
    if (action === 'delete') deletion.ask({ kind, account: editData });
    else if (kind === 'trc20') goToCurrencyWallet({ editData, isEdit: true });
    else {
      const mode = action === 'view' ? { isView: true } : { isEdit: true };
      goToAddBankCard({ type: kind, editData, ...mode });
    }
  }

  return (
    <Page title={t('title')}>
      {isLoading ? (
        <Loading />
      ) : hasFailed ? (
        <LoadFailedView onRetry={reload} />
      ) : (
        <View className="gap-3 pb-4">
          {groups.map((group) => (
            <GroupCard
              key={group.kind}
              group={group}
              onAdd={() => add(group.kind)}
              onAction={(action, account) => act(action, group.kind, account)}
            />
          ))}
        </View>
      )}
      <DeleteConfirmActionsheet
        isOpen={deletion.isOpen}
        onClose={deletion.close}
        confirmMessage={getDeleteMessage(rule, t)}
        onConfirm={deletion.confirm}
        isBusy={deletion.isBusy}
      />
    </Page>
  );
}

interface GroupCardProps {
  group: ShownPayoutGroup;
  onAdd: () => void;
  onAction: (action: PayoutAction, account: WithdrawAccount) => void;
}

function GroupCard({ group, onAdd, onAction }: GroupCardProps) {
  const { t } = useTranslation('depositType');
  const { kind, title, glyph, rule, accounts } = group;
  return (
    <Card className="gap-3">
      <View className="flex-row items-center gap-2">
        <Icon name={glyph} size={20} className="text-text-900" />
        <Text role="heading" className="flex-1 text-sm font-semibold text-text-900">
          {t(`depositTypes.${title}`)}
        </Text>
        <Button
          variant="outline"
          aria-label={`${t('actions.addAccount')} ${t(`depositTypes.${title}`)}`}
          className="h-9 px-3"
          onPress={onAdd}
        >
          <ButtonText className="text-xs">{t('actions.addAccount')}</ButtonText>
        </Button>
      </View>
      <WithdrawLimitTip rule={rule} />
      {accounts.map((account) => (
        <PayoutAccountRow
          key={account.id}
          kind={kind}
          account={account}
          onAction={(action) => onAction(action, account)}
        />
      ))}
      {accounts.length === 0 && (
        <Text className="py-4 text-center text-sm text-text-500">{t('messages.noData')}</Text>
      )}
    </Card>
  );
}
