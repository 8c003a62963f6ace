import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

export const StylePatientPicker = StyleSheet.create({
  page: { padding: 16, paddingBottom: 24 },
  title: { paddingVertical: 16 },
  select: {
    minHeight: 60,
    paddingHorizontal: 14,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
});
