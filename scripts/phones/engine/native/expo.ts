import { installExpoGlobalPolyfill } from 'expo-modules-core/src/polyfill/dangerous-internal';

import { idle } from './idle';
import { ExpoSecureStore } from './storage';

installExpoGlobalPolyfill();
const { expo } = globalThis;

/** A player, a picture, a request … */
class IdleObject extends expo.SharedObject {
  constructor() {
    super();
    return idle(this);
  }
  override addListener() {
    return { remove() {} };
  }
}

/** Files and folders: whatever the app looks for is there, and empty. */
class Entry extends IdleObject {
  exists = true;
  constructor(readonly uri: string) {
    super();
  }
  listAsRecords() {
    return [];
  }
}

/** They get orders only, and keep nobody waiting. Names with a capital letter are those of classes. */
const idleModule = (own: object = {}) =>
  new Proxy(own, {
    get: (_, name) =>
      Reflect.get(own, name) ?? (/^[A-Z]/.test(String(name)) ? IdleObject : async () => {}),
  });

const IDLE = [
  'ExpoAudio',
  'ExpoClipboard',
  'ExpoDocumentPicker',
  'ExpoFetchModule',
  'ExpoImage',
  'ExpoImageManipulator',
  'ExpoLinking',
  'ExpoNavigationBar',
  'ExpoScreenOrientation',
  'ExpoSharing',
  'ExpoSplashScreen',
  'ExpoSystemUI',
  'ExpoVideo',
  'ExponentImagePicker',
];

Object.assign(expo, {
  modules: {
    ...Object.fromEntries(IDLE.map((name) => [name, idleModule()])),
    ExpoSecureStore,
    ExpoApplication: { nativeApplicationVersion: '1.0.0' },
    ExpoAsset: { downloadAsync: async (uri: string) => uri },
    ExpoDevice: { isDevice: true },
    ExpoFontLoader: idleModule({ getLoadedFonts: () => [] }),
    ExpoLocalization: idleModule({
      getLocales: () => [{ languageTag: 'en-US', languageCode: 'en' }],
      getCalendars: () => [{}],
    }),
    ExponentConstants: { manifest: {} },
    FileSystem: {
      FileSystemFile: Entry,
      FileSystemDirectory: Entry,
      cacheDirectory: 'file:///cache',
      documentDirectory: 'file:///documents',
    },
  },
  getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
});
