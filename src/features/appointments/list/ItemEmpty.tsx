// Only the gallery uses this file.
import { StyleSheet, View } from 'react-native';
import { Typography } from '@/components/atoms/Typography';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

/** Stands where the first appointment will. */
export const ItemEmpty = () => (
  <View style={styles.row}>
    <View style={styles.panel}>
      <View style={styles.picture} />
    </View>
    <Typography fontSize={14} fontFamily={fonts.bold} color={colors.primary} style={styles.text}>
      {t('home_futurRDV_andPrat')}
    </Typography>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 100, borderRadius: 8, backgroundColor: colors.trueWhite },
  panel: {
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderTopLeftRadius: 8,
    borderBottomLeftRadius: 8,
    backgroundColor: colors.lightPrimary,
  },
  picture: { width: 50, height: 50, borderRadius: 25, backgroundColor: colors.trueWhite },
  text: { flex: 1, alignSelf: 'center', padding: 12, textAlign: 'center' },
});
