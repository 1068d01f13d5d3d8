/*
 * Plays a sequence of network reports under fake timers and counts the reconnect events that
 * screens receive.
 */
import { appEvents } from '@/core/events';
import { watchNetwork } from '@/platform/network';

import { watchConnectivity } from './watchConnectivity';

jest.mock('@/platform/network');
jest.mock('@/core/checkNetwork');
jest.useFakeTimers();

const online = { isConnected: true, isInternetReachable: true, type: 'wifi' };
const offline = { isConnected: false, isInternetReachable: false, type: 'none' };
/**
 * Null means reachability is not known yet, which counts neither as lost nor as back.
 */
const unknown = { isConnected: true, isInternetReachable: null, type: 'wifi' };

test('screens hear of a connection that came back and stayed', () => {
  const heard = jest.fn();
  appEvents.on('network:reconnected', heard);
  let report: Parameters<typeof watchNetwork>[0] = () => {};
  jest.mocked(watchNetwork).mockImplementation((listener) => {
    report = listener;
    return () => {};
  });
  watchConnectivity();

  // Being online without an earlier loss is no news.
  report(online);
  jest.advanceTimersByTime(2000);
  expect(heard).not.toHaveBeenCalled();

  report(offline);
  report(unknown);
  report(online);
  // At 1400 of 1500 ms the connection drops again, which cancels the waiting event.
  jest.advanceTimersByTime(1400);
  report(offline);
  jest.advanceTimersByTime(2000);
  expect(heard).not.toHaveBeenCalled();

  report(online);
  // The second report finds the loss already cleared and starts no second timer, hence one event.
  report(online);
  jest.advanceTimersByTime(1500);
  expect(heard).toHaveBeenCalledTimes(1);
});
