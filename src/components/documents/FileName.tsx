import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';

/** A file that can't be drawn here. */
export const FileName = ({ name }: { name?: string }) => (
  <View style={styles.file}>
    <Icon type="FontAwesome" name="file-text-o" size={30} color={colors.greyIcon} />
    <Text center numberOfLines={2}>
      {name}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  file: { alignItems: 'center', gap: 8, paddingVertical: 30, paddingHorizontal: 50 },
});
