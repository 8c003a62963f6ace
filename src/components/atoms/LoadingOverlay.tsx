import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { Text } from './Text';
import { TouchableOpacity } from './TouchableOpacity';
import { ViewCenter } from './ViewCenter';

export interface LoadingOverlayProps {
  text?: string;
  style?: StyleProp<ViewStyle>;
}

/** A veil over its parent while something loads. A tap on its box takes it away for good. */
export function LoadingOverlay({ text, style }: LoadingOverlayProps) {
  const [isDismissed, setIsDismissed] = useState(false);
  if (isDismissed) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.veil, style]}>
      <ViewCenter>
        <TouchableOpacity
          accessibilityLabel={text ?? 'Chargement en cours'}
          accessibilityHint="Masque cet indicateur"
          onPress={() => setIsDismissed(true)}
          style={styles.box}
        >
          {text ? (
            <Text center style={styles.text}>
              {text}
            </Text>
          ) : null}
          <ActivityIndicator size="large" color="grey" />
        </TouchableOpacity>
      </ViewCenter>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { backgroundColor: 'rgba(0,0,0,0.4)' },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '85%',
    padding: 30,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
  text: { color: colors.txtBlack, marginBottom: 15 },
});
