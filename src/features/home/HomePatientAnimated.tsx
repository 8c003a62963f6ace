// Only the gallery uses this file.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/atoms/Icon';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { DemoFlag } from '@/components/entity/page/DemoFlag';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { isSmallScreen } from '@/theme/metrics';
import { HomeHeaderLogo } from './HomeHeaderLogo';
import { HomeInput } from './HomeInput';
import { HomeCards, type HomePatientProps } from './HomePatient';
import { HomeWhiteWave } from './HomeWhiteWave';
import { useHomePatAnimation } from './useHomePatAnimation';

const FIELD_HEIGHT = 56;

/** The home with a header that leaves while the page scrolls, and a search field that stays. */
export function HomePatientAnimated({ isLoggedIn, isDemo, onSearchPress }: HomePatientProps) {
  const { top } = useSafeAreaInsets();
  const [fieldEnd, setFieldEnd] = useState(0);
  const height = top + FIELD_HEIGHT;
  const animation = useHomePatAnimation(isLoggedIn, fieldEnd, height);
  return (
    <LinearGradient {...colors.gradientHeader} style={styles.page}>
      <Animated.ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={animation.scrollHandler}
        contentContainerStyle={{ paddingTop: top + 10 }}
      >
        {isDemo && (
          <Animated.View style={[styles.demo, animation.demoContainer]}>
            <DemoFlag testID="Header/DemoFlag" />
          </Animated.View>
        )}
        <Animated.View style={animation.animatedOpacityStyles}>
          <HomeHeaderLogo isLoggedIn={isLoggedIn} />
        </Animated.View>
        <View onLayout={({ nativeEvent: { layout } }) => setFieldEnd(layout.y + layout.height)}>
          <HomeInput onPress={onSearchPress} />
        </View>
        <Animated.View style={[styles.wave, animation.animatedHeightStyles]}>
          <HomeWhiteWave />
        </Animated.View>
        <HomeCards isLoggedIn={isLoggedIn} />
      </Animated.ScrollView>
      {/* Readers and keyboards find the same in the first field, which never leaves for them. */}
      <Animated.View aria-hidden style={[styles.field, { height }, animation.inputContainer]}>
        <LinearGradient {...colors.gradientHeader} style={StyleSheet.absoluteFill} />
        <TouchableOpacity
          focusable={false}
          testID="Home/HomeInput"
          style={styles.line}
          onPress={onSearchPress}
        >
          <Text white numberOfLines={1} style={styles.text}>
            {t('pratCenterSpecSearch')}
          </Text>
          <Icon name="search" size={30} color={colors.trueWhite} />
        </TouchableOpacity>
      </Animated.View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  demo: { position: 'absolute', zIndex: 1, top: isSmallScreen() ? 30 : 50, left: 10 },
  wave: { transformOrigin: 'bottom' },
  field: { position: 'absolute', top: 0, right: 0, left: 0, justifyContent: 'flex-end' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    height: FIELD_HEIGHT,
    paddingHorizontal: 20,
  },
  text: { flexShrink: 1 },
});
