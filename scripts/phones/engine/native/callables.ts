interface AppRegistry {
  runApplication(name: string, parameters: object): void;
}
interface EventEmitter {
  emit(event: string, ...args: unknown[]): void;
}
interface Callables {
  AppRegistry: () => AppRegistry;
  RCTDeviceEventEmitter: () => EventEmitter;
}

/** The app's modules that the phone's own side may call, as the app registers them. */
export const callables = {} as Callables;

export const emit = (event: string, ...args: unknown[]): void =>
  callables.RCTDeviceEventEmitter().emit(event, ...args);
