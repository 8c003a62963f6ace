import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { useFocusReturn } from '@/hooks/useFocusReturn';
import { navigation } from '@/navigation/navigation';
import { colors } from '@/theme/colors';
import { normalize, sizes, touchSquare } from '@/theme/metrics';

const HEADER_HEIGHT = 110;

export interface ModalColorTemplateProps {
  title: string;
  children: ReactNode;
}

/** A white page under a coloured header, whose arrow leads back. */
export function ModalColorTemplate({ title, children }: ModalColorTemplateProps) {
  const insets = useSafeAreaInsets();
  useFocusReturn(true);
  return (
    <View style={styles.page}>
      <View style={[styles.header, { paddingTop: insets.top }]}>
        <Icon
          name="arrow-back"
          size={normalize(24)}
          color={colors.trueWhite}
          accessibilityLabel="Retour"
          pressContainerStyle={styles.back}
          onPress={() => navigation.pop()}
        />
        <Text h3 white style={styles.title}>
          {title}
        </Text>
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primary },
  header: {
    minHeight: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    paddingBottom: 20,
  },
  back: touchSquare,
  title: { flex: 1, marginLeft: 4 },
  content: {
    flex: 1,
    marginTop: -20,
    overflow: 'hidden',
    backgroundColor: colors.trueWhite,
    borderTopLeftRadius: sizes.borderRadius,
    borderTopRightRadius: sizes.borderRadius,
  },
});
