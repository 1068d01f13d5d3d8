import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { createRef, useImperativeHandle } from 'react';

import { useSheetStack } from '@/components/sheets/sheetStack';
import type { AccountSheet, AccountSheets } from '@/shared/accounts/accountSheets';
import { AccountSheetsHost } from '@/shared/accounts/AccountSheetsHost';

import { TestRoot } from './TestRoot';

const Stack = createNativeStackNavigator();

/** Opens and closes what `TestSheets` shows. */
export const sheets = createRef<AccountSheets>();

function Screen() {
  const stack = useSheetStack<AccountSheet>();
  useImperativeHandle(sheets, () => stack);
  return <AccountSheetsHost stack={stack} />;
}

/** The sheets of account management over an empty screen, for tests. */
export const TestSheets = () => (
  <TestRoot>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="home" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>
  </TestRoot>
);
