/*
 * Drives a two-step wizard through its buttons and its owner's prop, and reads the result from the
 * form on screen, the number of checked markers and the calls to the callbacks.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { iconMap } from '@/components/theme/iconMap';

import { ProgressStep, type ProgressStepProps } from './ProgressStep';
import { ProgressSteps } from './ProgressSteps';

// The lines between the markers stand still.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Counts the markers that are drawn as done, including glyphs hidden from accessibility.
 */
const checks = () => screen.queryAllByText(iconMap.gou, { includeHiddenElements: true }).length;
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

/**
 * Everything but `activeStep` goes to the first step. `onSubmit` is also given to the second, the
 * only one that shows Submit.
 */
function Wizard({ activeStep, ...first }: ProgressStepProps) {
  return (
    <ProgressSteps activeStep={activeStep}>
      <ProgressStep label="Verify" {...first}>
        <Text>Form 1</Text>
      </ProgressStep>
      <ProgressStep label="Bind" onSubmit={first.onSubmit}>
        <Text>Form 2</Text>
      </ProgressStep>
    </ProgressSteps>
  );
}

test('leads forward and back between its first and last step', () => {
  const onNext = jest.fn();
  const onSubmit = jest.fn();
  const { rerender } = render(<Wizard errors onNext={onNext} onSubmit={onSubmit} />);
  expect(screen.queryByRole('button', { name: 'Previous' })).toBeNull();
  // `errors` is set: the callback runs, yet Form 1 stays. `getByText` throws when nothing matches,
  // so it needs no `expect`.
  press('Next');
  expect(onNext).toHaveBeenCalledTimes(1);
  screen.getByText('Form 1');

  rerender(<Wizard onSubmit={onSubmit} />);
  press('Next');
  screen.getByText('Form 2');
  // The first marker, index 0, lies before active step 1; the active one shows its number.
  expect(checks()).toBe(1);
  press('Submit');
  expect(onSubmit).toHaveBeenCalledTimes(1);
  screen.getByText('Form 2');
  press('Previous');
  screen.getByText('Form 1');
});

test('follows the step of its owner', () => {
  const { rerender } = render(<Wizard activeStep={0} />);
  // No button is pressed, so only the changed prop can move the wizard.
  rerender(<Wizard activeStep={1} />);
  screen.getByText('Form 2');
});

test('shows every step as done, without buttons, on request', () => {
  render(
    <ProgressSteps activeStep={1} isComplete>
      <ProgressStep removeBtnRow />
      <ProgressStep removeBtnRow />
    </ProgressSteps>,
  );
  // `isComplete` outranks `activeStep`, which alone would check just the first marker.
  expect(checks()).toBe(2);
  expect(screen.queryByRole('button')).toBeNull();
});
