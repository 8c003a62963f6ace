import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { css } from '@/theme/styles';

const PICTURE = 48;

export const InfoCard = ({ text, image }: { text: string; image: ReactElement }) => (
  <View style={styles.card}>
    <View aria-hidden style={styles.picture}>
      {image}
    </View>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 10,
    borderRadius: 8,
    backgroundColor: colors.trueWhite,
    ...css.shadows.floattingBlockVeryLight,
  },
  picture: { width: PICTURE, height: PICTURE },
  text: { flex: 1, fontSize: sizes.smallFont, color: colors.txtGrey },
});
