import { useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import depositDark from '@/assets/images/home/deposit-dark.png';
import deposit from '@/assets/images/home/deposit.png';
import transferDark from '@/assets/images/home/transfer-dark.png';
import transfer from '@/assets/images/home/transfer.png';
import withdrawDark from '@/assets/images/home/withdraw-dark.png';
import withdraw from '@/assets/images/home/withdraw.png';
import { IconButton } from '@/components/widgets/IconButton';
import { TaggedAmount } from '@/components/widgets/TaggedAmount';
import { rounded, withSymbol } from '@/core/format/money';
import { withColon } from '@/core/format/withColon';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { PageSource } from '@/core/trading/constants';
import { DemoTopUpSheet } from '@/shared/accounts/DemoTopUpSheet';
import { useWithdrawEntry } from '@/shared/funding/useWithdrawEntry';
import { PnlValue } from '@/shared/trading/liveFigures';
import { useAppSelector } from '@/store/hooks';
import {
  selectAccountBalance,
  selectAccountCurrency,
  selectAccountLoginId,
  selectAccountReal,
  selectAccountServerId,
} from '@/store/slice/AccountSlice';

interface HomeAccountCardProps {
  pageSource: PageSource;
  depositRef?: Ref<View>;
}

/** What the current trading account holds, and the ways to put money in and to take it out. */
export function HomeAccountCard({ pageSource, depositRef }: HomeAccountCardProps) {
  const { t } = useTranslation('home');
  const navigation = useAppNavigation();
  const { isAsking, enterWithdraw } = useWithdrawEntry();
  const [isToppingUp, setToppingUp] = useState(false);
  const loginid = useAppSelector(selectAccountLoginId);
  const server_id = useAppSelector(selectAccountServerId);
  const currency = useAppSelector(selectAccountCurrency);
  const balance = useAppSelector(selectAccountBalance);
  const isLive = Number(useAppSelector(selectAccountReal)) === 1;

  function pay(): void {
    if (!isLive) return setToppingUp(true);
    const account = { value: String(loginid), server_id: String(server_id), currency };
    navigation.confirmDeposit({ account });
  }

  const look = { className: isLive ? 'px-1' : 'px-2', savesHeight: true };
  return (
    <View className="flex-row flex-wrap items-center gap-x-2 gap-y-1 rounded-lg border border-border-100 px-3 py-2">
      <View className="grow gap-1">
        <TaggedAmount
          amount={withSymbol(rounded(balance), currency, currency)}
          tag={t('balance')}
        />
        <Text className="text-xs text-text-700">
          {`${withColon(t('floatingPnl'))} `}
          <PnlValue pageSource={pageSource} showColor />
          {`  ${currency}`}
        </Text>
      </View>
      <View className="ms-auto flex-row">
        <IconButton
          label={t('deposit')}
          icon={[deposit, depositDark]}
          onPress={pay}
          ref={depositRef}
          {...look}
        />
        {isLive && (
          <>
            <IconButton
              label={t('withdraw')}
              icon={[withdraw, withdrawDark]}
              isBusy={isAsking}
              onPress={() => enterWithdraw()}
              {...look}
            />
            <IconButton
              label={t('transfer')}
              icon={[transfer, transferDark]}
              onPress={() => navigation.transfer()}
              {...look}
            />
          </>
        )}
      </View>
      <DemoTopUpSheet
        account={{ loginid, server_id, currency }}
        isOpen={isToppingUp}
        onClose={() => setToppingUp(false)}
      />
    </View>
  );
}
