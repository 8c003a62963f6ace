import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { normalize, sizes, TOUCH_TARGET } from '@/theme/metrics';
import { FormScroll } from '@/forms/FormScroll';

export interface AccountPageProps {
  /** Only for a screen without a navigation header: the page then draws title and buttons itself. */
  title?: string;
  onBack?: () => void;
  onClose?: () => void;
  /** Drawn on the gradient, above the panel. */
  top?: ReactNode;
  /** False for a page whose content scrolls by itself, such as a list. */
  scrolls?: boolean;
  /** Style of the panel's content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The account screens' common look: a light panel with rounded top corners on the header's gradient. */
export function AccountPage({
  title,
  onBack,
  onClose,
  top,
  scrolls = true,
  style,
  children,
}: AccountPageProps) {
  const insets = useSafeAreaInsets();
  const content = [styles.content, { paddingBottom: insets.bottom + 32 }, style];
  return (
    <LinearGradient {...colors.gradientHeader} style={styles.page}>
      {title || onBack || onClose ? (
        <View style={[styles.header, { paddingTop: insets.top }]}>
          <View style={styles.side}>
            {onBack ? <HeaderButton icon="chevron-back" label="Retour" onPress={onBack} /> : null}
          </View>
          <Text h3 white center style={styles.title}>
            {title}
          </Text>
          <View style={styles.side}>
            {onClose ? <HeaderButton icon="close" label="Fermer" onPress={onClose} /> : null}
          </View>
        </View>
      ) : null}
      {top}
      <View style={styles.panel}>
        {scrolls ? (
          <FormScroll contentContainerStyle={content}>{children}</FormScroll>
        ) : (
          <View style={[styles.fill, content]}>{children}</View>
        )}
      </View>
    </LinearGradient>
  );
}

function HeaderButton({ icon, label, onPress }: { icon: string; label: string; onPress: () => void }) {
  return (
    <Icon
      name={icon}
      size={normalize(24)}
      color={colors.textOverPrimary}
      accessibilityLabel={label}
      pressContainerStyle={styles.button}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  side: { width: TOUCH_TARGET },
  title: { flex: 1, paddingVertical: 12 },
  button: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
  panel: {
    flex: 1,
    marginTop: 12,
    overflow: 'hidden',
    backgroundColor: colors.white,
    borderTopLeftRadius: sizes.borderRadius * 2,
    borderTopRightRadius: sizes.borderRadius * 2,
  },
  // A browser window can be much wider than a comfortable line of text.
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingTop: 28,
    paddingHorizontal: 24,
  },
});
