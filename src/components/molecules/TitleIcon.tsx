/*
 * Draws a heading of an icon and a bold title on one line, with optional smaller lines beneath. It
 * keeps no state: what it shows comes from its props, and the caller's styles are put last so that
 * they win over the ones here.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Icon, type IconType } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';

export interface TitleIconProps {
  title?: string;
  iconName?: string;
  iconColor?: string;
  iconSize?: number;
  iconType?: IconType;
  /** Lines under the title; empty ones are left out. */
  texts?: (string | null | undefined)[];
  /**
   * Concerns the lines under the title only, as the title is always bold. A font family in
   * `textStyle` still wins over it.
   */
  textBold?: boolean;
  textStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

export function TitleIcon({
  title,
  iconName,
  iconColor,
  iconSize,
  iconType,
  texts = [],
  textBold,
  textStyle,
  titleStyle,
  containerStyle,
}: TitleIconProps) {
  // The key of a line joins its place among the lines that remain with its text, so two equal
  // lines don't clash.
  return (
    <View style={containerStyle}>
      <View style={styles.line}>
        <View style={styles.cell}>
          <Icon name={iconName} color={iconColor} size={iconSize} type={iconType} />
        </View>
        <Text bold style={[styles.title, titleStyle]}>
          {title}
        </Text>
      </View>
      {texts.length > 0 ? (
        <View style={styles.texts}>
          {texts.filter(Boolean).map((text, index) => (
            <Text
              key={`${index}-${text}`}
              style={[styles.text, textBold && { fontFamily: fonts.semiBold }, textStyle]}
            >
              {text}
            </Text>
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * The left margin of `texts` equals the width of `cell`, so the lines start right under the title.
 * The title may shrink, which lets a long one wrap beside the icon instead of running out of the
 * row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  cell: { width: 30 },
  title: { flexShrink: 1, color: colors.primary, fontSize: normalize(13) },
  texts: { marginLeft: 30, marginTop: 5 },
  text: { color: colors.txtDarkGrey, fontSize: normalize(12) },
});
