import { useState } from 'react';
import { View } from 'react-native';

import { PAGE_SOURCE } from '@/core/trading/constants';
import { AccountBar } from '@/shared/accounts/AccountBar';
import { SymbolSearch } from '@/shared/symbols/SymbolSearch';
import { useTradingView } from '@/shared/trading/useTradingView';

import { HomeCards } from './cards/HomeCards';
import { HomeDialogs, useGuidedCards } from './HomeDialogs';
import { QuoteList } from './QuoteList';

export default function HomeScreen() {
  const { positions } = useTradingView(PAGE_SOURCE.QUOTES);
  const [isSearching, setSearching] = useState(false);
  const [reloads, setReloads] = useState(0);
  const guided = useGuidedCards();
  return (
    <View className="flex-1 bg-background-0">
      <AccountBar onSearch={() => setSearching(true)} />
      <QuoteList
        cards={<HomeCards reloads={reloads} guide={guided.cards} />}
        onReload={() => setReloads((count) => count + 1)}
        onPull={positions.reload}
      />
      <SymbolSearch
        isOpen={isSearching}
        onClose={() => setSearching(false)}
        pageSource={PAGE_SOURCE.QUOTES}
      />
      <HomeDialogs {...guided.places} />
    </View>
  );
}
