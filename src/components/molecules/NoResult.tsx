/*
 * Fills the free space with a centred illustration and a message below it, either the caller's or
 * the translated default.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { EmptyResult } from '@/assets/illustrations/EmptyResult';
import { Text } from '@/components/atoms/Text';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

export interface NoResultProps {
  /**
   * Only a missing message brings the default; an empty text is kept and shows nothing.
   */
  displayMessage?: string;
  /**
   * Applied after the own style, so it can override the filling and centring.
   */
  styleContainer?: StyleProp<ViewStyle>;
}

export function NoResult({ displayMessage, styleContainer }: NoResultProps) {
  return (
    <View style={[styles.container, styleContainer]}>
      <EmptyResult width={200} height={200} />
      <Text center style={styles.message}>
        {displayMessage ?? t('noResult')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  message: { paddingHorizontal: 30, fontSize: sizes.smallFont, color: colors.txtDarkGrey },
});
