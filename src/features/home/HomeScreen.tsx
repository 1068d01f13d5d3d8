import { View } from 'react-native';

import { PAGE_SOURCE } from '@/core/trading/constants';
import { AccountBar } from '@/shared/accounts/AccountBar';
import { useTradingView } from '@/shared/trading/useTradingView';

import { QuoteList } from './QuoteList';

export default function HomeScreen() {
  const { positions } = useTradingView(PAGE_SOURCE.QUOTES);
  return (
    <View className="flex-1 bg-background-0">
      <AccountBar />
      <QuoteList onRefresh={positions.reload} />
    </View>
  );
}
