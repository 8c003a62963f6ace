import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import type { AnyRecord } from '@core/types';
import { apiInstructionsGetList } from './apiInstructionsGetList';

/** The practitioner's own texts could not be read. The patient may go on, but shall know that they are missing. */
export function MissingInstructions({ reason }: { reason: AnyRecord }) {
  const [isReading, setReading] = useState(false);
  const readAgain = async () => {
    setReading(true);
    await apiInstructionsGetList(reason, {});
    setReading(false);
  };
  return (
    <View accessibilityRole="alert" style={styles.box}>
      <Text center style={styles.text}>
        Les consignes du praticien n&apos;ont pas pu être chargées. Il demande peut-être de vous préparer, par
        exemple de venir à jeun : réessayez, ou renseignez-vous auprès de lui avant le rendez-vous.
      </Text>
      <Button2
        testID="InstructionsPicker/Retry"
        text="Réessayer"
        outline
        loading={isReading}
        onPress={() => void readAgain()}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.lightOrange,
  },
  text: { fontSize: sizes.smallFont, color: colors.txtDarkGrey },
  button: { paddingHorizontal: 32 },
});
