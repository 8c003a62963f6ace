import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon, type IconType } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';

export interface SectionGroupProps {
  title: string;
  iconName: string;
  iconType?: IconType;
  iconColor?: string;
  children?: ReactNode;
}

/** A title with its icon, and below it what the title names. */
export const SectionGroup = ({
  title,
  iconName,
  iconType = 'FontAwesome',
  iconColor = colors.primary,
  children,
}: SectionGroupProps) => (
  <View>
    <View style={styles.titleRow}>
      <View style={styles.iconCell}>
        <Icon name={iconName} type={iconType} size={16} color={iconColor} style={styles.icon} />
      </View>
      <Text h3 style={styles.title}>
        {title}
      </Text>
    </View>
    <View style={styles.content}>{children}</View>
  </View>
);

/** The white box of a page's section. */
export const SectionBox = ({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) => (
  <View style={[styles.box, style]}>{children}</View>
);

export const Subtitle = ({ children }: { children: string }) => (
  <Text h4 style={styles.subtitle}>
    {children}
  </Text>
);

export const SectionText = ({ children }: { children: ReactNode }) => (
  <Text style={styles.text}>{children}</Text>
);

const styles = StyleSheet.create({
  box: { marginBottom: 12, padding: 14, gap: 20, borderRadius: 8, backgroundColor: colors.trueWhite },
  titleRow: { flexDirection: 'row', alignItems: 'center' },
  iconCell: { width: 30 },
  icon: { padding: 0 },
  title: { flex: 1, minWidth: 0, fontSize: 16, color: colors.primary },
  content: { marginTop: 6, paddingLeft: 30 },
  subtitle: {
    marginTop: 10,
    marginBottom: 4,
    fontFamily: fonts.semiBold,
    fontSize: normalize(13),
    color: colors.txtBlack,
  },
  text: { fontSize: normalize(13), lineHeight: normalize(20), color: colors.txtBlack },
});
