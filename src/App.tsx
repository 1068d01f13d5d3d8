import './global.css';

import { Text, View } from 'react-native';

export function App() {
  return (
    <View className="flex-1 items-center justify-center bg-background-50">
      <Text className="text-text-900">Hello</Text>
    </View>
  );
}
