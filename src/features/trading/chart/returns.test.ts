import { createReturns } from './returns';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function setUp(...answers: boolean[]) {
  const reload = jest.fn(async () => answers.shift() ?? true);
  const gateway = { isOpen: false };
  return { reload, gateway, ...createReturns({ reload, isGatewayOpen: () => gateway.isOpen }) };
}

it('waits for the gateway, and reloads once for all that tells of a return', async () => {
  const { reload, gateway, onReturn, onGateway } = setUp();
  onReturn();
  onReturn();
  await jest.advanceTimersByTimeAsync(2000);
  expect(reload).not.toHaveBeenCalled();
  gateway.isOpen = true;
  onGateway();
  onReturn();
  await jest.advanceTimersByTimeAsync(4999);
  onReturn();
  expect(reload).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  onReturn();
  expect(reload).toHaveBeenCalledTimes(2);
});

it('does without a gateway that stays away, and tries again where the network came too late', async () => {
  const { reload, onReturn } = setUp(false);
  onReturn();
  await jest.advanceTimersByTimeAsync(2999);
  expect(reload).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  onReturn();
  await jest.advanceTimersByTimeAsync(0);
  expect(reload).toHaveBeenCalledTimes(2);
});
