import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { NavigationRef } from '@/services/handles';

export const Empty = () => null;

/** A stack of these screens by their names; the first one is shown first. */
export function stackOf(screens: Record<string, ComponentType>) {
  const Stack = createNativeStackNavigator();
  return () => (
    <Stack.Navigator>
      {Object.entries(screens).map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
}

/** Draws these screens where `navigation` moves between them. */
export function TestNavigation({ screens }: { screens: ComponentType }) {
  const Screens = screens;
  return (
    <NavigationContainer
      ref={(container) => {
        NavigationRef.current = container;
      }}
    >
      <Screens />
    </NavigationContainer>
  );
}
