import { idle } from './idle';
import { Networking, WebSocketModule } from './network';
import { RNCAsyncStorage } from './storage';
import { NativeIdleCallbacksCxx } from './timers';
import { NativeDOMCxx, WINDOW } from './views';

const constants = (values: object) => idle({ getConstants: () => values });

/** They get orders only. */
const IDLE = [
  'BlobModule',
  'KeyboardController',
  'KeyboardObserver',
  'NativeAnimatedModule',
  'NativeAnimatedTurboModule',
  'RNCSafeAreaContext',
  'RNCWebViewModule',
  'RNGestureHandlerModule',
  'StatusBarManager',
];

/** Those of React Native and its libraries. The app does without others, or says that one is missing. */
export const nativeModules: Record<string, object> = {
  ...Object.fromEntries(IDLE.map((name) => [name, constants({})])),
  Networking,
  WebSocketModule,
  RNCAsyncStorage,
  NativeDOMCxx,
  NativeIdleCallbacksCxx,
  NativeMicrotasksCxx: { queueMicrotask: (act: () => void) => void Promise.resolve().then(act) },
  NativeReactNativeFeatureFlagsCxx: {},
  // The versions of Android and of iPhones' system.
  PlatformConstants: constants({ Version: 34, osVersion: '26.0', reactNativeVersion: {} }),
  DeviceInfo: constants({ Dimensions: { window: WINDOW, screen: WINDOW } }),
  SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
  I18nManager: constants({ isRTL: false }),
  AppState: constants({ initialAppState: 'active' }),
  Appearance: idle({ getColorScheme: () => 'light' }),
  ImageLoader: idle({ getSize: async () => [100, 100] }),
  IntentAndroid: idle({ getInitialURL: async () => null }),
  LinkingManager: idle({ getInitialURL: async () => null }),
  RNCNetInfo: idle({
    getCurrentState: async () => ({ type: 'wifi', isConnected: true, details: {} }),
  }),
  RNGetRandomValues: {
    getRandomBase64: (length: number) =>
      btoa(String.fromCharCode(...Array.from({ length }, () => Math.random() * 256))),
  },
};
