import { act, renderHook, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { RetryButton } from '@/components/forms/RetryButton';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { useLoaded } from '@/components/lists/useLoaded';
import { appEvents } from '@/core/events';
import { containerRef as navigation } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';

import { useNetworkReturn } from './useNetworkReturn';

const returnNetwork = () => act(async () => void appEvents.emit('network:reconnected'));

test('who is in front hears it at once, who is covered on coming to the front', async () => {
  const told: string[] = [];
  const heard = () => told.splice(0);
  function Home() {
    useNetworkReturn(() => told.push('list'));
    useNetworkReturn(() => told.push('orders'), { loadsOnFocus: true });
    return null;
  }
  renderHook(() => useNetworkReturn(() => told.push('sheet')));
  openScreens({ home: Home, settings: null });
  await returnNetwork();
  expect(heard()).toEqual(['sheet', 'list', 'orders']);

  await act(async () => navigation.navigate('settings'));
  await returnNetwork();
  await returnNetwork();
  expect(heard()).toEqual(['sheet', 'sheet']);
  for (const expected of [['list'], []]) {
    await act(async () => navigation.goBack());
    expect(heard()).toEqual(expected);
    await act(async () => navigation.navigate('settings'));
  }
});

test('everything that failed is asked for once more, whoever else could', async () => {
  const asked: string[] = [];
  function Home() {
    const record = useLoaded([], async () => {
      if (asked.push('record') < 3) throw new Error('offline');
      return { data: 'there' };
    });
    const [hasFailed, setFailed] = useState(true);
    const retry = () => {
      asked.push('chart');
      setFailed(false);
    };
    return (
      <>
        {record.status === 'failed' && <RetryButton onPress={record.reload} />}
        {record.status === 'failed' && <LoadFailedView onRetry={record.reload} />}
        {hasFailed && <LoadFailedView onRetry={retry} />}
      </>
    );
  }
  openScreens({ home: Home });
  const buttons = () => screen.queryAllByRole('button', { name: 'Retry' }).length;
  await waitFor(() => expect(buttons()).toBe(3));
  asked.push('lost');
  jest.useFakeTimers();
  await returnNetwork();
  for (let step = 0; step < 10; step += 1) await act(() => jest.advanceTimersByTimeAsync(100));
  expect(asked).toEqual(['record', 'lost', 'record', 'chart']);
  expect(buttons()).toBe(0);
  jest.useRealTimers();
});
