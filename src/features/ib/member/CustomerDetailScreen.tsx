import { useTranslation } from 'react-i18next';

import { RetryButton } from '@/components/forms/RetryButton';
import { List } from '@/components/lists/List';
import { ListItem } from '@/components/lists/ListItem';
import { useLoaded } from '@/components/lists/useLoaded';
import { Page } from '@/components/page/Page';
import { useOpening } from '@/components/sheets/useOpening';
import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { Card } from '@/components/widgets/Card';
import { useAppNavigation, useAppRoute } from '@/core/navigation/useAppNavigation';

import { MemberActionConfirm } from '../pieces/MemberActionConfirm';
import { MemberHeader } from '../pieces/MemberHeader';
import { findCustomer, useAssignAgent } from '../pieces/useAssignAgent';

import { SubMemberSheet } from './SubMemberSheet';

/** One customer, and the ways to what the broker may see of them. */
export default function CustomerDetailScreen() {
  const { t } = useTranslation('ibCustomer');
  const { navigate } = useAppNavigation();
  const { member_id, nickname, authComShow, commission_button } =
    useAppRoute('customerDetail').params;
  // A customer of the customer takes the place of this one, on the same screen.
  const loaded = useLoaded([member_id], async ([member_id]) => ({
    data: await findCustomer(member_id),
  }));
  const customer = loaded.data;
  const subMembers = useOpening();
  const question = useOpening();
  const { canAssign, isAssigning, assign } = useAssignAgent();

  const member = {
    member_id,
    nickname: customer?.nickname || nickname,
    realname: customer?.realname,
    userType: customer?.user_type,
  };
  const name = member.realname || member.nickname || '';
  const maySetRebates = (authComShow || commission_button) && member.userType === 'agent';

  return (
    <Page title={t('detail.title')}>
      <Card size="sm" className="mb-3 gap-3">
        <MemberHeader memberId={member_id} {...member} />
        {loaded.status === 'failed' && <RetryButton onPress={loaded.reload} />}
      </Card>
      <List>
        <ListItem
          leftText={t('other.memeberAssets')}
          onPress={() => navigate('memberAssets', member)}
        />
        <ListItem
          leftText={t('tradeAccount.title')}
          onPress={() => navigate('tradeAccount', member)}
        />
        {maySetRebates && (
          <ListItem
            leftText={t('commissionSet.title')}
            onPress={() => navigate('commissionSet', { member_id, nickname: name })}
          />
        )}
        <ListItem
          leftText={t('actions.viewLower')}
          rightText={customer && String(customer.sub_member_nums ?? '-')}
          showBorder={false}
          onPress={() => subMembers.open()}
        />
      </List>
      {customer && canAssign(customer) && (
        <Button
          variant="outline"
          className="mt-6 h-12"
          disabled={isAssigning(member_id)}
          aria-busy={isAssigning(member_id)}
          onPress={() => question.open()}
        >
          {isAssigning(member_id) && <ButtonSpinner />}
          <ButtonText>{t('actions.assignAgent')}</ButtonText>
        </Button>
      )}
      {subMembers.key > 0 && (
        <SubMemberSheet
          key={subMembers.key}
          isOpen={subMembers.isOpen}
          onClose={subMembers.close}
          memberId={member_id}
          onChoose={({ member_id, nickname, commission_button }) =>
            navigate('customerDetail', { member_id, nickname, commission_button })
          }
        />
      )}
      <MemberActionConfirm
        isOpen={question.isOpen}
        onClose={question.close}
        title={t('dialog.assignAgentTitle')}
        name={name}
        memberId={member_id}
        onConfirm={() => assign(member_id)}
      />
    </Page>
  );
}
