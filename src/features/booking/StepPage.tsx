import { memo, useEffect, useRef } from 'react';
import { Platform, useWindowDimensions, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { hasSameAnswers, type TunnelStep } from '@/store/slices/tunnel';
import { useAppDispatch } from '@/hooks/store';
import { validationInstructions } from '@/store/slices/tunnelActions';
import { turnToLastPage } from './pager';
import { instructionStep } from './singleSteps';
import { stepPickers } from './stepPickers';
import type { TunnelPickerProps } from './TunnelPickerProps';
import { useTunnelOperations } from './useTunnelPickerManagement';

interface StepProps extends Pick<TunnelPickerProps, 'cpnIndex' | 'tunnelData' | 'item' | 'isBypassed'> {
  step: TunnelStep;
  /** Answered, and out of sight to the left. */
  isPast: boolean;
}

/** The step's picker, and what becomes of its answer. */
function Step({ step, cpnIndex, tunnelData, item, isBypassed }: StepProps) {
  const dispatch = useAppDispatch();
  const { handleSelection, setMaxIndex } = useTunnelOperations();
  const { name, isBlocked } = step;

  const onValidate: TunnelPickerProps['onValidate'] = (answer) => {
    handleSelection(answer, { name, cpnIndex, isBlocked });
    turnToLastPage();
  };
  const instructionValidation = () => {
    if (!tunnelData.instructions.validate) return;
    dispatch(validationInstructions(false));
    setMaxIndex(cpnIndex + 2);
  };

  const Picker = stepPickers[name];
  return Picker ? (
    <Picker
      cpnIndex={cpnIndex}
      tunnelData={tunnelData}
      item={item}
      isBypassed={isBypassed}
      name={name}
      isBlocked={isBlocked}
      onValidate={onValidate}
      instructionValidation={instructionValidation}
    />
  ) : null;
}

/** The step, drawn again for other answers, but not for each move of the pager; a past step waits until the patient is back. */
const StillStep = memo(
  Step,
  ({ tunnelData: before, ...last }, { tunnelData: now, ...next }) =>
    next.isPast ||
    (shallowEqual(last, next) &&
      hasSameAnswers(before, now) &&
      (next.step.name !== instructionStep.name || before.instructions === now.instructions)),
);

/** In a browser the answer that was pressed keeps the focus, out of sight: a screen reader goes on at the next heading. */
function useTurnedPage(isCurrent: boolean) {
  const page = useRef<View>(null);
  const wasCurrent = useRef(isCurrent);
  useEffect(() => {
    const isTurnedTo = isCurrent && !wasCurrent.current;
    wasCurrent.current = isCurrent;
    if (Platform.OS !== 'web' || !isTurnedTo) return;
    const { activeElement, body } = document;
    if (activeElement !== body && !activeElement?.closest('[inert]')) return;
    const element = page.current as unknown as HTMLElement;
    // A page that is loading has no heading yet.
    const target = element.querySelector('h1') ?? element;
    target.tabIndex = -1;
    target.style.outline = 'none';
    target.focus({ preventScroll: true });
  }, [isCurrent]);
  return page;
}

/** One page of the pager; `isCurrent` is the one that it rests on. */
export function StepPage({ isCurrent, ...step }: StepProps & { isCurrent: boolean }) {
  const { width } = useWindowDimensions();
  return (
    <View
      ref={useTurnedPage(isCurrent)}
      // A screen reader stays on the page that is to be seen.
      accessibilityElementsHidden={!isCurrent}
      importantForAccessibility={isCurrent ? 'auto' : 'no-hide-descendants'}
      // In a browser the keyboard goes on from here, and would scroll back to a page that has been left.
      {...{ inert: step.isPast }}
      style={{ width, height: '100%' }}
    >
      <StillStep {...step} />
    </View>
  );
}
