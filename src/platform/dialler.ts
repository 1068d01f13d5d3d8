import * as Linking from 'expo-linking';

/** Hands a number to the phone's dialler. Rejects where there is none, and where it does not take the number. */
export const dial = async (number: string): Promise<void> => {
  await Linking.openURL(`tel:${number}`);
};
