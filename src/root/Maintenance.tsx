import React from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ProductWordmark } from '@/assets/illustrations/ProductWordmark';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { Text } from '@/components/atoms/Text';
import { useFocusTrap } from '@/hooks/useFocusTrap';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';

/** Lies over the whole app while the platform reports the patient app as down; it goes when that changes. */
export function Maintenance() {
  const { width } = useWindowDimensions();
  // An open sheet lies below it, too.
  const dialog = useFocusTrap(true, () => {}, true);
  return (
    <View {...dialog} style={styles.page}>
      <LinearGradient {...colors.gradientBackground} style={StyleSheet.absoluteFill} />
      <View accessibilityRole="alert" style={styles.content}>
        <ProductWordmark width={width / 2} height={100} />
        <Text accessibilityRole="header" style={styles.title}>
          {t('MAINTENANCE_PAT_TITLE')}
        </Text>
        <Text style={styles.description}>{t('MAINTENANCE_PAT_DESC')}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, zIndex: 9999, elevation: 10, outlineStyle: 'solid', outlineWidth: 0 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', margin: 25 },
  title: { marginTop: 20, color: colors.trueWhite, textAlign: 'center', fontSize: normalize(14) },
  description: {
    marginTop: 5,
    color: 'rgba(255, 255, 255, 0.7)',
    textAlign: 'center',
    fontSize: normalize(11),
  },
});
