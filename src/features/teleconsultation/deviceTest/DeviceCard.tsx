import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextIcon } from '@/components/atoms/TextIcon';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { css } from '@/theme/styles';

interface DeviceCardProps {
  /** A device's name and its FontAwesome icon. */
  title?: string;
  iconName?: string;
  children: ReactNode;
}

export const DeviceCard = ({ title, iconName, children }: DeviceCardProps) => (
  <View style={[styles.card, css.shadows.floattingBlockLight]}>
    {title ? (
      <TextIcon iconName={iconName} iconColor={colors.primary} iconSize={16} styleText={styles.title}>
        {title}
      </TextIcon>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 10, padding: 14, borderRadius: 8, backgroundColor: colors.trueWhite },
  title: { fontFamily: fonts.title, fontSize: 16, color: colors.primary },
});
