// Only the gallery uses this file.
import { useState, type ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, SlideInLeft } from 'react-native-reanimated';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { useBounce } from '@/hooks/useBounce';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { Badge } from './Badge';

export interface ProgressStep {
  title?: string;
  titleDone?: string;
  titleDoing?: string;
  noTitleWhenDoing?: boolean;
  /** The summary stands under the title instead of after it. */
  newLineWhenDone?: boolean;
  renderDoing: () => ReactNode;
  renderDone: () => ReactNode;
}

export interface HorizontalProgressProps {
  steps: ProgressStep[];
  currentStep?: number;
  theLastStepToShown?: number;
  error?: string | false | null;
  /** Asked when a card is pressed; the step opens once the given function is called. */
  showStep: (index: number, open: () => void) => void;
}

function titleOf({ title, titleDoing, titleDone }: ProgressStep, isDoing: boolean) {
  if (!title) return '';
  if (isDoing) return typeof titleDoing === 'string' ? titleDoing : title;
  return titleDone || title;
}

interface StepCardProps {
  step: ProgressStep;
  index: number;
  isDoing: boolean;
  isOpen: boolean;
  isLast: boolean;
  error: HorizontalProgressProps['error'];
  onPress: (onOpen: () => void) => void;
}

function StepCard({ step, index, isDoing, isOpen, isLast, error, onPress }: StepCardProps) {
  const bounce = useBounce();
  return (
    <Pressable accessible={false} onPress={() => onPress(bounce.play)} style={styles.card}>
      <View style={styles.number} testID={`HorizontalProgress/Step/${index}`}>
        <Badge value={index + 1} size={23} color={isLast ? colors.secondary : colors.primary} />
      </View>
      <View style={styles.body}>
        <View style={{ flexDirection: step.newLineWhenDone ? 'column' : 'row' }}>
          {isDoing && step.noTitleWhenDoing ? null : (
            <Text bold style={styles.title}>
              {titleOf(step, isDoing)}
            </Text>
          )}
          {isDoing ? null : (
            <>
              {step.newLineWhenDone ? null : <Text style={styles.separator}>{' : '}</Text>}
              {step.renderDone()}
            </>
          )}
        </View>
        {isDoing && isOpen ? (
          <Animated.View entering={FadeIn.duration(250)}>
            {error ? (
              <Animated.View key={error} entering={SlideInLeft.duration(200)}>
                <Text red>{error}</Text>
              </Animated.View>
            ) : null}
            {step.renderDoing()}
          </Animated.View>
        ) : null}
      </View>
      {isDoing ? null : (
        <Animated.View style={[styles.arrow, bounce.style]}>
          <Icon name="angle-down" type="FontAwesome" size={20} color={colors.txtDarkGrey} />
        </Animated.View>
      )}
    </Pressable>
  );
}

/** A task as a stack of cards: the step being done is open, the others show what was chosen. */
export function HorizontalProgress(props: HorizontalProgressProps) {
  const { steps, currentStep = 0, theLastStepToShown, error, showStep } = props;
  const [openStep, setOpenStep] = useState(Math.trunc(currentStep));
  const [lastStep, setLastStep] = useState(0);
  const [seenProps, setSeenProps] = useState(props);

  // The caller's word counts at each of its updates; in between, the cards pressed decide.
  if (props !== seenProps) {
    setSeenProps(props);
    if (props.currentStep !== undefined) setOpenStep(Math.trunc(props.currentStep));
    if (theLastStepToShown !== undefined) setLastStep(Math.trunc(theLastStepToShown));
  }

  const switchTo = (index: number, onOpen: () => void) => {
    if (typeof showStep !== 'function') {
      throw new TypeError('Please specify a props : "showStep" with a callback for step switching.');
    }
    showStep(index, () => {
      setOpenStep(index);
      onOpen();
    });
  };
  return (
    <KeyboardAvoidingView behavior="position" contentContainerStyle={styles.stack}>
      {steps.slice(0, lastStep + 1).map((step, index) => (
        <StepCard
          key={index}
          step={step}
          index={index}
          isDoing={index === currentStep}
          isOpen={index === openStep}
          isLast={index === lastStep}
          error={error}
          onPress={(onOpen) => switchTo(index, onOpen)}
        />
      ))}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  stack: { paddingBottom: 10 },
  card: {
    minHeight: 50,
    marginTop: 10,
    padding: 10,
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: 3,
    backgroundColor: colors.trueWhite,
  },
  number: { position: 'absolute', top: 10, left: 10, zIndex: 1 },
  body: { marginLeft: 40 },
  title: { fontSize: 14, color: colors.txtBlack },
  separator: { marginRight: 4, fontFamily: fonts.semiBold, fontSize: 14, color: colors.txtBlack },
  arrow: { position: 'absolute', top: 10, right: 10, opacity: 0.8 },
});
