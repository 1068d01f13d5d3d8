import { View } from 'react-native';

import { HomeHeader } from './HomeHeader';
import { QuoteList } from './QuoteList';
import { useOpenPositions } from './useOpenPositions';

export default function HomeScreen() {
  useOpenPositions();
  return (
    <View className="flex-1 bg-background-0">
      <HomeHeader />
      <QuoteList />
    </View>
  );
}
