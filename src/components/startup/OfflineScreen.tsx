import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { restartApp } from '@/platform/appControl';

import { callServer } from './server';

/** Stands before texts and colours are there, so both are fixed. */
export function OfflineScreen() {
  const [isReloading, setReloading] = useState(false);
  async function reload(): Promise<void> {
    setReloading(true);
    try {
      await callServer();
      await restartApp();
    } finally {
      setReloading(false);
    }
  }
  return (
    <View style={styles.page}>
      <View aria-hidden>
        <Svg width={140} height={140} viewBox="0 0 24 24">
          <Path
            d="M2 2l20 20M8.5 16.4a5 5 0 0 1 7 0M5 12.9a10 10 0 0 1 5.2-2.7M19 12.9a10 10 0 0 0-2-1.5M2 8.8a15 15 0 0 1 4.2-2.6M22 8.8a15 15 0 0 0-11.3-3.8M12 20h.01"
            stroke="#888888"
            strokeWidth={1.5}
            strokeLinecap="round"
            strokeLinejoin="round"
            fill="none"
          />
        </Svg>
      </View>
      <Text style={styles.text}>No network</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Reload"
        aria-busy={isReloading}
        disabled={isReloading}
        onPress={() => void reload()}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        {isReloading ? (
          <ActivityIndicator color="#fff" />
        ) : (
          <Text style={styles.buttonText}>Reload</Text>
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 24, fontWeight: 'bold', color: '#dddddd' },
  button: {
    marginTop: 24,
    minWidth: 140,
    alignItems: 'center',
    paddingHorizontal: 32,
    paddingVertical: 14,
    borderRadius: 12,
    backgroundColor: '#007AFF',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.15)',
  },
  pressed: { opacity: 0.8 },
  buttonText: { color: '#fff', fontSize: 16, fontWeight: '600', letterSpacing: 0.5 },
});
