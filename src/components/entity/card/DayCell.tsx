import { StyleSheet, View } from 'react-native';
import { Typography } from '@/components/atoms/Typography';
import { getShortDay, stringifyDate } from '@/services/dates';
import { stringUpperCaseFirst } from '@/services/strings';
import { fonts } from '@/theme/fonts';

/** "Lun." above "13/05" */
export const DayCell = ({ day }: { day: string }) => (
  <View style={styles.cell}>
    <Typography fontSize={12} fontFamily={fonts.bold} style={styles.line}>
      {stringUpperCaseFirst(getShortDay(day))}
    </Typography>
    <Typography fontSize={12} style={styles.line}>
      {stringifyDate(day, { format: 'DD/MM' })}
    </Typography>
  </View>
);

const styles = StyleSheet.create({
  cell: { alignItems: 'center', justifyContent: 'center', minWidth: 50 },
  line: { lineHeight: 17 },
});
