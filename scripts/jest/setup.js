require('../phoneEngine').leaveOutWhatPhonesLack();

/** Stands in for what only a phone has. */
global.self = global;
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('expo-secure-store', () => {
  const values = new Map();
  return {
    getItemAsync: async (key) => values.get(key) ?? null,
    setItemAsync: async (key, value) => void values.set(key, value),
    deleteItemAsync: async (key) => void values.delete(key),
  };
});
jest.mock('expo-video', () => ({
  VideoView: 'VideoView',
  useVideoPlayer(uri, setUp) {
    const { useState } = require('react');
    const create = () => {
      const heard = new Map();
      const player = {
        uri,
        playing: false,
        currentTime: 0,
        play: () => (player.playing = true),
        pause: () => (player.playing = false),
        addListener(name, listener) {
          heard.set(name, listener);
          return { remove() {} };
        },
        emit: (name, event) => heard.get(name)?.(event),
      };
      setUp?.(player);
      return player;
    };
    const [player, setPlayer] = useState(create);
    if (player.uri !== uri) setPlayer(create);
    return player;
  },
}));
