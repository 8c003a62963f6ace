/** The least app that stands on the same libraries: navigation, a saved store with its workers, and one text. */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { persistReducer, persistStore } from 'redux-persist';
import { PersistGate } from 'redux-persist/integration/react';
import storage from 'redux-persist/lib/storage';
import createSagaMiddleware from 'redux-saga';
import { takeEvery } from 'redux-saga/effects';

const workers = createSagaMiddleware();
const reducer = persistReducer({ key: 'bare', storage }, (state: object = {}) => state);
const store = createStore(reducer, applyMiddleware(workers));
const persistor = persistStore(store);
workers.run(function* work() {
  yield takeEvery('nothing', () => {});
});

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const Greeting = () => <Text>Bonjour</Text>;
const Home = () => (
  <Stack.Navigator>
    <Stack.Screen name="greeting" component={Greeting} />
  </Stack.Navigator>
);

registerRootComponent(() => (
  <Provider store={store}>
    <PersistGate persistor={persistor}>
      <NavigationContainer>
        <Tabs.Navigator>
          <Tabs.Screen name="home" component={Home} />
        </Tabs.Navigator>
      </NavigationContainer>
    </PersistGate>
  </Provider>
));
