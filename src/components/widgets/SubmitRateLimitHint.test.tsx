import { act, render, screen } from '@testing-library/react-native';

import '@/core/i18n';

import { SubmitRateLimitHint } from './SubmitRateLimitHint';

test('counts down, reports the end once and starts again with another limit', () => {
  jest.useFakeTimers();
  const onEnd = jest.fn();
  const hint = (retrySeconds: number) => (
    <SubmitRateLimitHint
      windowSeconds={3600}
      maxSubmissions={3}
      retrySeconds={retrySeconds}
      onCountdownEnd={onEnd}
    />
  );
  const tick = () => act(() => jest.advanceTimersByTime(1000));

  render(hint(2));
  screen.getByText(/limit of 3 submissions within 1 hour.*after 2 second/);
  tick();
  screen.getByText(/after 1 second/);
  expect(onEnd).not.toHaveBeenCalled();
  tick();
  expect(screen.toJSON()).toBeNull();
  tick();
  expect(onEnd).toHaveBeenCalledTimes(1);

  screen.rerender(hint(125));
  screen.getByText(/after 2 minute 5 second/);

  screen.rerender(hint(0));
  tick();
  expect(screen.toJSON()).toBeNull();
  expect(onEnd).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
