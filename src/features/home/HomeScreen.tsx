import { View } from 'react-native';

import { HomeHeader } from './HomeHeader';
import { QuoteList } from './QuoteList';

export default function HomeScreen() {
  return (
    <View className="flex-1 bg-background-0">
      <HomeHeader />
      <QuoteList />
    </View>
  );
}
