import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize, screenHeight } from '@/theme/metrics';

export interface HomeCardProps {
  testID: string;
  picture: ReactNode;
  title?: string;
  text?: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A picture with its words: the way into a part of the app. */
export const HomeCard = ({ testID, picture, title, text, style, onPress }: HomeCardProps) => (
  <TouchableOpacity
    testID={testID}
    accessibilityLabel={[title, text].filter(Boolean).join(', ')}
    style={[homeCardStyles.card, styles.card, style]}
    onPress={onPress}
  >
    <View style={styles.picture}>{picture}</View>
    {title ? (
      <Text center style={styles.title}>
        {title}
      </Text>
    ) : null}
    {text ? (
      <Text center style={styles.text}>
        {text}
      </Text>
    ) : null}
  </TouchableOpacity>
);

export const HomeTitle = ({ children }: { children: string }) => (
  <Text h3 style={styles.heading}>
    {children}
  </Text>
);

export const homeCardStyles = StyleSheet.create({
  card: {
    borderRadius: 14,
    backgroundColor: colors.trueWhite,
    shadowColor: 'black',
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 0.12,
    shadowRadius: 8,
    elevation: 3,
  },
});

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 12 },
  picture: { width: '100%', height: 0.12 * screenHeight, marginBottom: 8 },
  title: { fontFamily: fonts.semiBold, fontSize: normalize(13), color: colors.txtDarkGrey },
  text: { marginTop: 2, fontSize: normalize(11), lineHeight: normalize(16), color: colors.txtDarkGrey },
  heading: { marginTop: 24, marginBottom: 12, color: colors.txtDarkGrey },
});
