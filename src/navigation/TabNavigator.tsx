import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { TabBar } from '@/components/organisms/TabBar';
import { HomePatientContainer } from '@/features/home/HomePatientContainer';
import { useAppSelector } from '@/hooks/store';
import { useLogin } from '@/hooks/useLogin';
import { later } from './later';
import { routeMap } from './routeMap';
import { createStack } from './stacks';

const Tab = createBottomTabNavigator();
const Attention = later('Attention', View);

const tabs = routeMap.tabs.flatMap(({ name, holds }) =>
  holds ? [{ name, Stack: createStack(holds, { home: HomePatientContainer }) }] : [],
);

/** The other tabs' screens lie below the one in front: a browser's Tab key would go on into them. */
function Reachable({ children }: { children: ReactElement }) {
  const isFocused = useIsFocused();
  return (
    <View {...{ inert: !isFocused }} style={styles.tab}>
      {children}
    </View>
  );
}
const screenLayout =
  Platform.OS === 'web'
    ? ({ children }: { children: ReactElement }) => <Reachable>{children}</Reachable>
    : undefined;

/** The last tab follows the login: the account while a patient is signed in, else the way in. */
export function TabNavigator() {
  const isResetting = useAppSelector((state) => state.dev.RESET_NAVIGATION);
  const [, isLoggedIn] = useLogin();
  if (isResetting) return <View />;
  const hidden = isLoggedIn ? 'login' : 'other';
  return (
    <Tab.Navigator
      initialRouteName="home"
      screenOptions={{ headerShown: false }}
      screenLayout={screenLayout}
      tabBar={(props) => <TabBar {...props} Attention={Attention} />}
    >
      {tabs
        .filter(({ name }) => name !== hidden)
        .map(({ name, Stack }) => (
          <Tab.Screen key={name} name={name} component={Stack} />
        ))}
    </Tab.Navigator>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1 } });
