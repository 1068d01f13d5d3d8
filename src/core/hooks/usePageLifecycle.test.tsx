import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useState } from 'react';

import { usePageLifecycle } from './usePageLifecycle';

test('tells of every change of focus with the newest callbacks, the leaving screen first', async () => {
  const calls: string[] = [];
  let visit = (_: number) => {};
  function List() {
    const [count, setCount] = useState(1);
    visit = setCount;
    usePageLifecycle(
      () => calls.push(`focus ${count}`),
      () => calls.push(`blur ${count}`),
    );
    return null;
  }
  function Detail() {
    usePageLifecycle(
      () => calls.push('focus detail'),
      () => calls.push('blur detail'),
    );
    return null;
  }
  const Stack = createNativeStackNavigator();
  const navigation = createNavigationContainerRef();
  const step = (change: () => void) => act(async () => change());
  const { unmount } = render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="list" component={List} />
        <Stack.Screen name="detail" component={Detail} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await step(() => visit(2));
  await step(() => navigation.dispatch(StackActions.push('detail')));
  await step(() => visit(3));
  await step(() => navigation.goBack());
  await step(unmount);
  expect(calls).toEqual(['focus 1', 'blur 2', 'focus detail', 'blur detail', 'focus 3', 'blur 3']);
});
