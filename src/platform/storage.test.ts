import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

import { storage } from './storage';

test('a slow first read does not bring an old token back', async () => {
  let answer = (_value: string) => {};
  jest
    .spyOn(SecureStore, 'getItemAsync')
    .mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const read = storage.getItem('access_token');
  await storage.setItem('access_token', 'new');
  answer('old');
  await read;
  await expect(storage.getItem('access_token')).resolves.toBe('new');
});

test('tokens lie in the secure store alone', async () => {
  await storage.setItems({ access_token: 'A', refresh_token: 'R', lang: 'en' });
  await expect(AsyncStorage.getAllKeys()).resolves.toEqual(['lang']);
  await expect(SecureStore.getItemAsync('refresh_token')).resolves.toBe('R');
  await storage.removeItems(['access_token', 'refresh_token']);
  await expect(SecureStore.getItemAsync('refresh_token')).resolves.toBeNull();
  await expect(storage.getItem('refresh_token')).resolves.toBeNull();
});
