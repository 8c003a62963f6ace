import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextIcon } from '@/components/atoms/TextIcon';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { css } from '@/theme/styles';

interface DetailsPanelProps {
  title: string;
  iconName: string;
  children: ReactNode;
}

/** A white box with a title, in the appointment's page. */
export const DetailsPanel = ({ title, iconName, children }: DetailsPanelProps) => (
  <View style={styles.panel}>
    <TextIcon
      iconType="Ionicons"
      iconName={iconName}
      iconSize={16}
      iconColor={colors.primary}
      styleText={styles.title}
    >
      {title}
    </TextIcon>
    {children}
  </View>
);

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    marginBottom: 16,
    padding: 14,
    gap: 8,
    borderRadius: 8,
    backgroundColor: colors.trueWhite,
    ...css.shadows.floattingBlockLight,
  },
  title: { fontFamily: fonts.title, fontSize: 16, color: colors.primary },
});
