import { StyleSheet, View } from 'react-native';
import { Icon, type IconType } from '@/components/atoms/Icon';
import { Typography } from '@/components/atoms/Typography';

interface AdvicePanelProps {
  text: string;
  iconName: string;
  iconType: IconType;
  iconSize: number;
  color: string;
  backgroundColor: string;
}

export const AdvicePanel = ({
  text,
  iconName,
  iconType,
  iconSize,
  color,
  backgroundColor,
}: AdvicePanelProps) => (
  <View style={[styles.panel, { backgroundColor }]}>
    <Icon name={iconName} type={iconType} size={iconSize} color={color} />
    <Typography testID="TLC/HELP_HEADER_TEXT" color={color} style={styles.text}>
      {text}
    </Typography>
  </View>
);

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 10, borderRadius: 8 },
  text: { flex: 1 },
});
