import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { BounceInRight } from 'react-native-reanimated';
import { Button } from '@/components/atoms/Button';
import { Icon } from '@/components/atoms/Icon';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { InputCheckbox } from '@/forms/inputs/InputCheckbox';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { css } from '@/theme/styles';
import type { TunnelPickerProps } from '../TunnelPickerProps';
import { isEachTicked, shownChecks, type Taps } from './checks';
import { MissingInstructions } from './MissingInstructions';

/** Has the patient read and accept what the chosen reason asks for, one point after the other. */
export function InstructionsPicker({ tunnelData, onValidate, instructionValidation }: TunnelPickerProps) {
  const { instructions, consultationReason } = tunnelData;
  const { prat = [], tlc = [], validate: isAccepted = false, isIncomplete = false } = instructions;
  // What was accepted before the step was shown; a text that comes later has to be read.
  const [accepted] = useState<readonly string[]>(isAccepted ? [...prat, ...tlc] : []);
  const [taps, setTaps] = useState<Taps>({});

  const lists = [
    { kind: 'PRAT', title: t('TLC_CONDITIONS_VALIDATION'), texts: prat },
    { kind: 'TLC', title: t('TLC_CONDITIONS'), texts: tlc },
  ];
  const hasTexts = prat.length + tlc.length > 0;
  const label = isAccepted ? 'TLC_ACCEPTED_CONDITIONS' : hasTexts ? 'TLC_ACCEPT_CONDITIONS' : 'continue';
  const isReady = lists.every(({ kind, texts }) => isEachTicked(kind, texts, taps, accepted));

  const handleTap = (key: string, isTicked: boolean) => {
    setTaps((before) => ({ ...before, [key]: isTicked }));
    if (isAccepted) instructionValidation();
  };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {isIncomplete ? <MissingInstructions reason={consultationReason} /> : null}
      {lists.map(({ kind, title, texts }) =>
        texts.length > 0 ? (
          <View key={kind}>
            <Text pageTitle style={styles.title}>
              {title}
            </Text>
            <View style={styles.box}>
              {shownChecks(kind, texts, taps, accepted).map(({ key, text, isTicked }) => (
                <Animated.View key={key} entering={BounceInRight}>
                  <InputCheckbox
                    testID={`checkbox-instructions-${key}`}
                    asHTML
                    iconRight
                    selected={isTicked}
                    placeholder={text}
                    handleSubmit={(isNowTicked) => handleTap(key, isNowTicked)}
                  />
                </Animated.View>
              ))}
            </View>
          </View>
        ) : null,
      )}
      <Button
        testID="Instructions/Accept"
        secondary
        disabled={!isReady}
        accessibilityLabel={t(label)}
        style={isAccepted && styles.accepted}
        onPress={() => onValidate(instructions)}
      >
        <Text bold center white>
          {t(label)}
        </Text>
        {isAccepted ? <Icon name="checkmark-circle-outline" size={15} color={colors.trueWhite} /> : null}
      </Button>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16, paddingBottom: 24 },
  title: { paddingVertical: 12 },
  box: {
    ...css.shadows.floattingBlockVeryLight,
    paddingVertical: 6,
    paddingLeft: 14,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
  accepted: { backgroundColor: colors.grey },
});
