// Only the gallery uses this file.
import type { ReactNode } from 'react';
import { View } from 'react-native';

/** A white veil under its children; nothing is blurred. */
export function ViewBlur({ blur, children }: { blur?: boolean; children?: ReactNode }) {
  if (!blur) return children ?? null;
  return (
    <View style={{ width: '100%', height: '100%', backgroundColor: 'rgba(255,255,255,0.8)' }}>
      {children}
    </View>
  );
}
