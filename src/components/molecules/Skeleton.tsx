import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { colors } from '@/theme/colors';

const SWEEP_TIME = 1300;

const sweep = {
  from: { transform: [{ translateX: '-100%' }] },
  to: { transform: [{ translateX: '100%' }] },
} as const;

export interface SkeletonProps {
  width: DimensionValue;
  height: DimensionValue;
  radius?: number;
  style?: StyleProp<ViewStyle>;
}

/** Holds the place of what is loading, under a highlight that sweeps across. */
export function Skeleton({ width, height, radius = 4, style }: SkeletonProps) {
  const isStill = useReducedMotion();
  // Blocks that appear later join the sweep of those already there.
  const [animationDelay] = useState(() => -(Date.now() % SWEEP_TIME));
  return (
    <View style={[styles.block, { width, height, borderRadius: radius }, style]}>
      {isStill ? null : (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            {
              animationName: sweep,
              animationDuration: SWEEP_TIME,
              animationDelay,
              animationIterationCount: 'infinite',
              animationTimingFunction: 'linear',
            },
          ]}
        >
          <LinearGradient
            colors={['rgba(255,255,255,0)', 'rgba(255,255,255,0.6)', 'rgba(255,255,255,0)']}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ block: { overflow: 'hidden', backgroundColor: colors.greyBackground } });
