import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { toggleValue } from '@/components/forms/picker/options';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { useLoaded } from '@/components/lists/useLoaded';
import { FormPage } from '@/components/page/FormPage';
import { Icon } from '@/components/theme/Icon';
import { Divider } from '@/components/ui/Divider';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { Card } from '@/components/widgets/Card';
import { Checkbox } from '@/components/widgets/Checkbox';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { Loading } from '@/components/widgets/Loading';
import type { MissedSignalPosition, MissedSignalPositions } from '@/core/api/followSetupApi';
import type { Id } from '@/core/api/shapes';
import { appEvents } from '@/core/events';
import { orDash } from '@/core/format/orDash';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { Toast } from '@/core/toast';
import { useSubmission } from '@/shared/changes/useSubmission';

import { Figures } from '../../pieces/Figures';
import { nonZero } from '../nonZero';
import { platformName } from '../platformName';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { OpenedAt, PlatformItems, SideTag } from './PlatformItems';

/** Copies positions that the signal has open and the copy missed. */
export function Replenishment({ product }: { product: TwinProduct }) {
  const t = useTwinText(product, 'copies');
  const { params } = useAppRoute(product.routes.replenishment);
  const { copy_id } = params;
  const { send, isBusy, isChanging, outcomeOf } = useSubmission(
    `replenishment/${product.followType}`,
  );
  const { data, status, reload } = useLoaded([copy_id], async ([copy_id]) => {
    // What is on its way would be offered again.
    await outcomeOf(copy_id);
    return product.api.getMissedPositions({ copy_id });
  });
  // What stood there before a lost answer may be copied by now: only a new list tells.
  const positions = (status === 'idle' && data?.list) || [];
  /** In the order of choosing; all of them until the member has chosen. */
  const [chosen, setChosen] = useState<readonly Id[]>();
  const all = positions.map(({ ticket }) => ticket);
  const tickets = chosen ?? all;
  const hasAll = positions.length > 0 && tickets.length === positions.length;

  const toggle = ({ ticket }: MissedSignalPosition) =>
    setChosen((chosen = all) => toggleValue(chosen, ticket));

  const renewCopies = () => appEvents.emit(product.events.copies);

  function confirm(): void {
    if (tickets.length === 0) return Toast.error(t('subscription.pleaseSelectOrders'));
    void send(copy_id, {
      about: [t('subscription.replenishment'), params.signal_name],
      send: () => product.api.replenishCopy({ copy_id, ticket: [...tickets] }),
      doneText: t('subscription.replenishmentSuccess'),
      place: t('subscription.copyList'),
      onDone: renewCopies,
      onUnanswered() {
        renewCopies();
        // What was copied after all is not offered again.
        setChosen(undefined);
        reload();
      },
    });
  }

  return (
    <FormPage
      title={t('subscription.replenishment')}
      footer={
        status !== 'loading' && (
          <DebounceButton
            text={t('subscription.confirmReplenishment')}
            loading={isBusy || isChanging(copy_id)}
            onPress={confirm}
          />
        )
      }
    >
      <CopiedSignal product={product} account={data?.mt} />
      {data?.mt && (
        <Card className="gap-1">
          <Text className="text-sm font-bold text-text-950">{t('subscription.copyAccount')}</Text>
          <Text className="text-sm text-text-900">
            {[
              platformName(params.mt_type),
              orDash`${data.mt.server_name}｜${data.mt.loginid} – ${data.mt.balance} ${data.mt.currency}`,
            ]
              .filter(Boolean)
              .join(' ')}
          </Text>
        </Card>
      )}
      <View className="flex-row items-center justify-between">
        <Text className="text-sm font-bold text-text-950">{t('subscription.copyList')}</Text>
        {positions.length > 0 && (
          <Pressable
            role="button"
            hitSlop={12}
            onPress={() => setChosen(hasAll ? [] : all)}
            className="active:opacity-60"
          >
            <Text className="text-sm text-info-500">
              {t(hasAll ? 'subscription.deselectAll' : 'subscription.selectAll')}
            </Text>
          </Pressable>
        )}
      </View>
      {status === 'loading' && <Loading />}
      {status === 'failed' && <LoadFailedView onRetry={reload} />}
      {status === 'idle' && positions.length === 0 && <NoDataView className="py-10" />}
      <View className="gap-3">
        {positions.map((position) => (
          <Pressable
            key={position.ticket}
            accessible={false}
            tabIndex={-1}
            onPress={() => toggle(position)}
            className="active:opacity-80"
          >
            <Card className="flex-row items-center gap-1">
              <Checkbox
                aria-label={orDash`${position.symbol} ${position.ticket}`}
                checked={tickets.includes(position.ticket)}
                onPress={() => toggle(position)}
              />
              <View className="flex-1">
                <PlatformItems
                  symbol={position.symbol}
                  name={orDash`ID: ${position.ticket}`}
                  right={<SideTag cmd={position.cmd} />}
                  columns={[
                    { label: t('platformItems.openPrice'), value: position.open_price },
                    { label: t('platformItems.currentPrice'), value: position.current_price },
                    { label: t('platformItems.signalSourceAccount'), value: position.account },
                  ]}
                  isCard={false}
                >
                  <OpenedAt
                    time={position.open_time || '--'}
                    lots={String(nonZero(position.volume) ?? '--')}
                  />
                </PlatformItems>
              </View>
            </Card>
          </Pressable>
        ))}
      </View>
    </FormPage>
  );
}

interface CopiedSignalProps {
  product: TwinProduct;
  account: MissedSignalPositions['mt'];
}

function CopiedSignal({ product, account }: CopiedSignalProps) {
  const t = useTwinText(product, 'copies');
  const { params: copy } = useAppRoute(product.routes.replenishment);
  const { profit, rate } = product.copies.earnedBy(copy, account);
  return (
    <Card className="gap-3">
      <View className="flex-row items-center gap-2">
        <AvatarImage uri={copy.signal_apply_image} width={36} height={36} />
        <View className="min-w-0 flex-1 gap-1">
          <Text numberOfLines={1} className="text-sm font-semibold text-text-950">
            {copy.signal_name}
          </Text>
          <View className="flex-row items-center gap-1.5">
            <Text numberOfLines={1} className="shrink text-xs text-text-700">
              {copy.user_nickname}
            </Text>
            <Divider orientation="vertical" className="h-3" />
            <Icon name="qel-bjgd" size={12} className="text-text-700" />
            <Text className="text-xs text-text-700">
              {`${copy.copy_count_ing ?? 0}/${copy.copy_count ?? 0}`}
            </Text>
          </View>
        </View>
        <View className="max-w-[45%] items-end">
          <Text className="text-end text-xs text-text-500">
            {`${t('subscription.totalPnL')} (${copy.signal_currency ?? '-'})`}
          </Text>
          <Text className="text-end text-sm font-semibold text-text-950">
            {copy.signal_profit_amount || '--'}
          </Text>
        </View>
      </View>
      <Figures
        figures={[
          { label: t('subscription.signalId'), value: copy.signal_id || '--' },
          { label: `${t('subscription.copyProfit')} (USD)`, value: profit || '--' },
          { label: t('subscription.profitRate'), value: rate === undefined ? '--' : `${rate}%` },
        ]}
      />
    </Card>
  );
}
