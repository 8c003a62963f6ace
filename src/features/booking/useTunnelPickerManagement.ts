import { useStore } from 'react-redux';
import { useAppSelector } from '@/hooks/store';
import {
  addSelection,
  cleanSelections,
  setTunnelData,
  validationInstructions,
} from '@/store/slices/tunnelActions';
import type { TunnelStep } from '@/store/slices/tunnel';
import type { RootState } from '@/store/types';
import { css } from '@/theme/styles';
import type { AnyRecord } from '@core/types';
import { turnToPageAt } from './pager';
import {
  addStepAfter,
  clearedAnswers,
  currentStepOf,
  endAfterAnswer,
  type AnsweredStep,
} from './tunnelRules';

/** Changes the steps of the booking. The operations work on the tunnel as it is when they are called. */
export function useTunnelOperations() {
  const store = useStore<RootState>();

  const setComponents = (steps: readonly TunnelStep[]) => store.dispatch(setTunnelData('components', steps));
  const setMaxIndex = (end: number) => store.dispatch(setTunnelData('maxIndex', end));
  const setCurrentIndex = (offset: number) => store.dispatch(setTunnelData('currentIndex', offset));

  /** Stores an answer, drops the later ones that hung on it, and makes room for the next step. */
  const handleSelection = (answer: AnyRecord | string, step: AnsweredStep) => {
    const { tunnel } = store.getState();
    const cleared = clearedAnswers(tunnel, step, answer);
    if (cleared.length > 0) store.dispatch(cleanSelections(cleared));
    store.dispatch(addSelection(step.name, answer));
    if (step.name === 'practitioner') store.dispatch(setTunnelData('isNoPratPref', false));
    if (step.name === 'instructions') store.dispatch(validationInstructions(true));
    setMaxIndex(endAfterAnswer(tunnel.maxIndex, step));
  };

  /** Adds a step behind the first of the named ones, with a page for it: a default card leaves its own step unanswered. */
  const addComponentAfterSpecificStep = (names: readonly string[], step: TunnelStep) => {
    const steps = addStepAfter(store.getState().tunnel.components, names, step);
    setComponents(steps);
    setMaxIndex(steps.length);
  };

  /** Scrolls to the step, if it has a page. */
  const goToComponents = (name: string) => {
    const index = store.getState().tunnel.components.findIndex((step) => step.name === name);
    if (index >= 0) turnToPageAt((index - 1) * css.SCREEN_WIDTH);
  };

  return {
    setComponents,
    setMaxIndex,
    setCurrentIndex,
    handleSelection,
    addComponentAfterSpecificStep,
    goToComponents,
  };
}

/** The same, with the step on show. */
export function useTunnelPickerManagement() {
  const currentStep = useAppSelector(({ tunnel }) =>
    currentStepOf(tunnel.components, tunnel.currentIndex, css.SCREEN_WIDTH),
  );
  return { currentStep, ...useTunnelOperations() };
}
