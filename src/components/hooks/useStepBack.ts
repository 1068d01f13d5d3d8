import { useNavigation, usePreventRemove } from '@react-navigation/native';

/** Has every way back, from the arrow to the browser's own, lead to an earlier step in place of leaving the screen. */
export function useStepBack(isLaterStep: boolean, onBack: () => void): void {
  const navigation = useNavigation();
  usePreventRemove(isLaterStep, ({ data: { action } }) => {
    if (action.type === 'GO_BACK' || action.type === 'POP') onBack();
    // Whoever is led elsewhere leaves all steps behind.
    else navigation.dispatch(action);
  });
}
