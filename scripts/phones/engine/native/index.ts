/** The phone's own side: what React Native, Expo and their libraries find around the app. */
import { callables } from './callables';
import { errorHooks, trackRejections } from './errors';
import './expo';
import { nativeModules } from './nativeModules';
import { takeReply, takeSocketEvent } from './network';
import { fillStorage } from './storage';
import { timerFunctions, wake } from './timers';
import { nativeFabricUIManager, tellShown, viewRegistry } from './views';

function start(): void {
  trackRejections();
  callables.AppRegistry().runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
}

const phone = { fillStorage, start, wake, takeReply, takeSocketEvent, tellShown };

/** What the machine may call, by name. */
export type PhoneCalls = typeof phone;

Object.assign(globalThis, timerFunctions, errorHooks, viewRegistry, {
  phone,
  global: globalThis,
  nativeFabricUIManager,
  nativeModuleProxy: nativeModules,
  nativePerformanceNow: Date.now,
  RN$Bridgeless: true,
  RN$registerCallableModule(name: 'AppRegistry', module: (typeof callables)['AppRegistry']) {
    callables[name] = module;
  },
  // Animations then need no engine of their own.
  jest: {},
});
