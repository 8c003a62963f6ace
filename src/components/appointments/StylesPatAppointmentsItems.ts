import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';

/** The white box of one piece of information about an appointment. */
export const StylesPatAppointmentsItems = StyleSheet.create({
  containerBlock: {
    marginBottom: 10,
    padding: 10,
    borderRadius: 7,
    backgroundColor: colors.trueWhite,
    shadowColor: 'black',
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.1,
    shadowRadius: 2,
    elevation: 1,
  },
});
