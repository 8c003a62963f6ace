import { createContext, useContext, useState } from 'react';
import {
  StyleSheet,
  View,
  type DimensionValue,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { LinearGradient } from '@/components/atoms/LinearGradient';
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

/** What sweeps across; blocks that appear later join the sweep of those already there. */
function Highlight() {
  const isStill = useReducedMotion();
  const [animationDelay] = useState(() => -(Date.now() % SWEEP_TIME));
  if (isStill) return null;
  return (
    <Animated.View
      pointerEvents="none"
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
  );
}

const IsInGroup = createContext(false);

/** Several blocks on a light ground: one highlight for all of them costs much less than one for each. */
export function SkeletonGroup({ children, style, ...props }: ViewProps) {
  return (
    <IsInGroup value>
      <View {...props} style={[styles.group, style]}>
        {children}
        <Highlight />
      </View>
    </IsInGroup>
  );
}

/** Holds the place of what is loading, under a highlight that sweeps across. */
export function Skeleton({ width, height, radius = 4, style }: SkeletonProps) {
  const isInGroup = useContext(IsInGroup);
  return (
    <View style={[styles.block, { width, height, borderRadius: radius }, style]}>
      {isInGroup ? null : <Highlight />}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { overflow: 'hidden' },
  block: { overflow: 'hidden', backgroundColor: colors.greyBackground },
});
