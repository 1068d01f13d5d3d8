import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PagedList } from '@/components/lists/PagedList';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Divider } from '@/components/ui/Divider';
import { cautious, withCode } from '@/core/format/money';
import { formatAmount } from '@/core/trading/format';
import type { ClosedOrder, ClosedPosition, Numeric, PositionExit } from '@/core/trading/types';
import { useAppSelector } from '@/store/hooks';
import { selectAccountCurrency } from '@/store/slice/AccountSlice';

import { ClosedSide, Column, Result } from './ClosedFacts';
import { usePositionExits } from './closedOrders';
import { CopiedNumber, Fact, FactLine, FactPanel, SymbolName } from './OrderFacts';
import type { OrderSheetProps } from './orderSheets';
import { OrderTag } from './OrderTags';

/** Everything about a closed order, or a closed position and its exits. */
export function ClosedDetails({ isOpen, onClose, ...closed }: OrderSheetProps<'closed'>) {
  const { t } = useTranslation('order', { keyPrefix: 'closedDetails' });
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('title')}
      snapPoints={[85]}
      useBottomSafeArea={false}
      isShowContentPadding={false}
    >
      {closed.type === 'MT5' ? (
        <PositionContent position={closed.record} />
      ) : (
        <SingleDataContent order={closed.record} />
      )}
    </CustomActionsheet>
  );
}

/** How the figures of a closed record are written. */
function useClosedFigures({ digits }: { digits?: number }) {
  const currency = useAppSelector(selectAccountCurrency);
  return {
    currency,
    money: (amount: Numeric) => withCode(cautious(amount), currency),
    price: (amount: Numeric) => formatAmount(amount, digits),
  };
}

function SingleDataContent({ order }: { order: ClosedOrder }) {
  const { t } = useTranslation('order', { keyPrefix: 'closedDetails' });
  const { bottom } = useSafeAreaInsets();
  const { currency, money, price } = useClosedFigures(order);
  return (
    <SheetScrollView contentContainerStyle={{ paddingBottom: Math.max(bottom, 16) }}>
      <FactPanel>
        <FactLine
          start={<SymbolName symbol={order.symbol} svg={order.symbol_svg} />}
          end={<Text className="text-sm text-text-700">{`${t('profitLoss')} (${currency})`}</Text>}
        />
        <FactLine
          start={<ClosedSide cmd={order.cmd} volume={order.volume} />}
          end={<Result sign={order.profit}>{money(order.profit)}</Result>}
        />
        <Divider />
        <Fact label={t('orderNumber')} value={<CopiedNumber value={order.ticket} />} />
        <Fact label={t('openPrice')} value={price(order.open_price)} />
        <Fact label={t('closePrice')} value={price(order.close_price)} />
        <Fact label={t('openTime')} value={order.open_time} />
        <Fact label={t('closeTime')} value={order.close_time} />
      </FactPanel>
      <FactPanel>
        <Fact label={t('takeProfit')} value={price(order.tp)} />
        <Fact label={t('stopLoss')} value={price(order.sl)} />
      </FactPanel>
      <FactPanel>
        <Fact label={t('interest')} value={money(order.swaps)} />
        <Fact label={t('commission')} value={money(order.commission)} />
      </FactPanel>
    </SheetScrollView>
  );
}

function PositionContent({ position }: { position: ClosedPosition }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View className="flex-1" style={{ paddingBottom: bottom }}>
      <PagedList
        isInSheet
        list={usePositionExits(position.position_id)}
        endThreshold={0.3}
        header={<MultipleDataListHeader position={position} />}
        renderItem={(exit) => <MultipleDataChildRow exit={exit} />}
      />
    </View>
  );
}

function MultipleDataListHeader({ position }: { position: ClosedPosition }) {
  const { t } = useTranslation('order', { keyPrefix: 'closedDetails' });
  const { money, price } = useClosedFigures(position);
  return (
    <>
      <FactPanel>
        <FactLine
          start={
            <>
              <SymbolName symbol={position.symbol} svg={position.symbol_svg} />
              <OrderTag tone="plain">{position.close_count}</OrderTag>
            </>
          }
        />
        <FactLine
          start={
            <ClosedSide
              cmd={position.cmd}
              volume={position.volume}
              closed={position.close_volume}
              way="in"
            />
          }
          end={<CopiedNumber prefix="#" value={position.position_id} />}
        />
        <View className="flex-row flex-wrap gap-x-3 gap-y-1">
          <Column label={t('openPrice')} value={price(position.open_price)} />
          <Column label={t('openTime')} value={position.open_time} isAtEnd />
        </View>
        <Divider />
        <Fact label={t('takeProfit')} value={price(position.tp)} />
        <Fact label={t('stopLoss')} value={price(position.sl)} />
        <Fact label={t('commission')} value={money(position.commission)} />
        <Fact label={t('interest')} value={money(position.swaps)} />
      </FactPanel>
      <View className="mx-3 mt-4 flex-row flex-wrap items-center justify-end gap-x-3">
        <Text className="grow text-sm font-semibold text-text-900">{t('exitDetails')}</Text>
        <Result sign={position.profit}>{money(position.close_profit)}</Result>
      </View>
    </>
  );
}

function MultipleDataChildRow({ exit }: { exit: PositionExit }) {
  const { t } = useTranslation('order', { keyPrefix: 'closedDetails' });
  const { money, price } = useClosedFigures(exit);
  return (
    <FactPanel>
      <FactLine
        start={<ClosedSide cmd={exit.cmd} volume={exit.volume} way="out" />}
        end={<CopiedNumber prefix="#" value={exit.ticket} />}
      />
      <Fact
        label={t('profitLoss')}
        value={<Result sign={exit.profit}>{money(exit.profit)}</Result>}
      />
      <Fact label={t('closePrice')} value={price(exit.close_price)} />
      <Fact label={t('closeTime')} value={exit.close_time} />
      <Fact label={t('takeProfit')} value={price(exit.tp)} />
      <Fact label={t('stopLoss')} value={price(exit.sl)} />
      <Fact label={t('commission')} value={money(exit.commission)} />
    </FactPanel>
  );
}
