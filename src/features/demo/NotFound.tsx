import { Text, View } from 'react-native';

import { Button, ButtonText } from '@/components/ui/Button';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

export default function NotFound() {
  const { navigate } = useAppNavigation();
  return (
    <View className="flex-1 items-center justify-center gap-[10px] bg-background-0">
      <Text role="heading" className="text-5xl font-bold text-text-950">
        404
      </Text>
      <Button onPress={() => navigate('homeTabs')}>
        <ButtonText>Go to Home</ButtonText>
      </Button>
    </View>
  );
}
