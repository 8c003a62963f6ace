import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { View } from 'react-native';
import { TabBar } from '@/components/organisms/TabBar';
import { HomePatientContainer } from '@/features/home/HomePatientContainer';
import { useAppSelector } from '@/hooks/store';
import { useLogin } from '@/hooks/useLogin';
import { later } from './later';
import { routesOf } from './routeMap';
import { createStack } from './stacks';

const Tab = createBottomTabNavigator();
const Attention = later('Attention', View);

const tabs = routesOf('tabs').flatMap(({ name, holds }) =>
  holds ? [{ name, Stack: createStack(holds, { home: HomePatientContainer }) }] : [],
);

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
