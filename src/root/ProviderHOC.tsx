import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { persistor, store } from '@/store/store';
import { App } from './App';
import { CleanAppState } from './CleanAppState';

/** Nothing is drawn before the saved state is back: a signed-in patient shall not see a login for a moment. */
export function ProviderHOC() {
  return (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <PersistGate persistor={persistor}>
          <CleanAppState />
          <App />
        </PersistGate>
      </SafeAreaProvider>
    </Provider>
  );
}
