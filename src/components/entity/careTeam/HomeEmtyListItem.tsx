import { StyleSheet } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { colors } from '@/theme/colors';
import { css } from '@/theme/styles';

export interface HomeEmtyListItemProps {
  text: string;
  onPress?: () => void;
  vertical?: boolean;
}

/** A card that adds what is missing. */
export const HomeEmtyListItem = ({ text, onPress, vertical = false }: HomeEmtyListItemProps) => (
  <TouchableOpacity style={[styles.card, vertical && styles.vertical]} onPress={onPress}>
    <Icon name="add-circle-outline" size={30} color={colors.primary} />
    <Typography>{text}</Typography>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    height: 100,
    borderRadius: 8,
    backgroundColor: colors.trueWhite,
    ...css.shadows.floattingBlockLight,
  },
  vertical: { width: '50%', height: 200 },
});
