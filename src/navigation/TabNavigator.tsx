import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import React from 'react';
import { View } from 'react-native';
import { TabBar } from '@/components/organisms/TabBar';
import { accountRoutes } from '@/features/account/accountRoutes';
import { loginRoutes } from '@/features/account/loginRoutes';
import { HomePatientContainer } from '@/features/home/HomePatientContainer';
import { useAppSelector } from '@/hooks/store';
import { useLogin } from '@/hooks/useLogin';
import { later } from './later';
import { HOME, LOGIN, OTHER } from './routes';
import { createStack, header } from './stacks';

const Tab = createBottomTabNavigator();
const Attention = later('Attention', View);

const HomeStackScreen = createStack([{ name: HOME, component: HomePatientContainer, options: header.none }]);
const OtherStackScreen = createStack(accountRoutes);
const LoginStackScreen = createStack(loginRoutes);

/** The last tab follows the login: the account while a patient is signed in, else the way in. */
export function TabNavigator() {
  const isResetting = useAppSelector((state) => state.dev.RESET_NAVIGATION);
  const [, isLoggedIn] = useLogin();
  if (isResetting) return <View />;
  return (
    <Tab.Navigator
      initialRouteName={HOME}
      screenOptions={{ headerShown: false }}
      tabBar={(props) => <TabBar {...props} Attention={Attention} />}
    >
      <Tab.Screen name={HOME} component={HomeStackScreen} />
      {isLoggedIn ? (
        <Tab.Screen name={OTHER} component={OtherStackScreen} />
      ) : (
        <Tab.Screen name={LOGIN} component={LoginStackScreen} />
      )}
    </Tab.Navigator>
  );
}
