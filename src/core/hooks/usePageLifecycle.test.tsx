import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useState } from 'react';

import { usePageLifecycle } from './usePageLifecycle';

test('tells of every change of focus with the newest callbacks', () => {
  const calls: string[] = [];
  let visit = (_: number) => {};
  function Screen() {
    const [count, setCount] = useState(1);
    visit = setCount;
    usePageLifecycle(
      () => calls.push(`focus ${count}`),
      () => calls.push(`blur ${count}`),
    );
    return null;
  }
  const Stack = createNativeStackNavigator();
  const navigation = createNavigationContainerRef();
  const { unmount } = render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="list" component={Screen} />
        <Stack.Screen name="detail">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => visit(2));
  act(() => navigation.dispatch(StackActions.push('detail')));
  act(() => visit(3));
  act(() => navigation.goBack());
  unmount();
  expect(calls).toEqual(['focus 1', 'blur 2', 'focus 3', 'blur 3']);
});
