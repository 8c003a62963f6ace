import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PatAppointmentTunnelScrollView } from '@/services/handles';
import type { TunnelStep } from '@/store/slices/tunnel';
import { useAppDispatch } from '@/hooks/store';
import { validationInstructions } from '@/store/slices/tunnelActions';
import { css } from '@/theme/styles';
import { stepPickers } from './stepPickers';
import type { TunnelPickerProps } from './TunnelPickerProps';
import { useTunnelPickerManagement } from './useTunnelPickerManagement';

/** The next page needs a moment to be there before the pager can go to it. */
export const SCROLL_DELAY = 223;

interface StepPageProps extends Pick<TunnelPickerProps, 'cpnIndex' | 'tunnelData' | 'item' | 'isBypassed'> {
  step: TunnelStep;
  /** The page that the pager rests on. */
  isCurrent: boolean;
  /** Answered, and out of sight to the left. */
  isPast: boolean;
}

/** One page of the pager: the step's picker, and what becomes of its answer. */
function Page({ step, isCurrent, isPast, ...rest }: StepPageProps) {
  const dispatch = useAppDispatch();
  const { handleSelection, setMaxIndex } = useTunnelPickerManagement();
  const { name, isBlocked } = step;
  const { cpnIndex, tunnelData } = rest;

  const onValidate: TunnelPickerProps['onValidate'] = (answer) => {
    handleSelection(answer, { name, cpnIndex, isBlocked });
    setTimeout(() => PatAppointmentTunnelScrollView.current?.scrollToEnd({ animated: true }), SCROLL_DELAY);
  };
  const instructionValidation = () => {
    if (!tunnelData.instructions.validate) return;
    dispatch(validationInstructions(false));
    setMaxIndex(cpnIndex + 2);
  };

  const Picker = stepPickers[name];
  return (
    <View
      // A screen reader stays on the page that is to be seen.
      accessibilityElementsHidden={!isCurrent}
      importantForAccessibility={isCurrent ? 'auto' : 'no-hide-descendants'}
      // In a browser the keyboard goes on from here, and would scroll back to a page that has been left.
      {...{ inert: isPast }}
      style={styles.page}
    >
      {Picker ? (
        <Picker
          {...rest}
          name={name}
          isBlocked={isBlocked}
          onValidate={onValidate}
          instructionValidation={instructionValidation}
        />
      ) : null}
    </View>
  );
}

/** A page that has been left stays as it was until the patient comes back to it. */
export const StepPage = memo<StepPageProps>(Page, (before, now) => before.isPast && now.isPast);

const styles = StyleSheet.create({ page: { width: css.SCREEN_WIDTH, height: '100%' } });
