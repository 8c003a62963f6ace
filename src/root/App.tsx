import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import React, { useCallback, useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from 'react-redux';
import { GestureRoot } from '@/components/atoms/GestureRoot';
import { AreModalsHidden } from '@/components/atoms/Modal';
import { SplashScreen } from '@/components/molecules/SplashScreen';
import { HeaderOfflineBanner } from '@/components/organisms/HeaderOfflineBanner';
import { getEnv, isQA } from '@/config/getEnv';
import { LocalStaticDevStorage } from '@/config/localStaticDevStorage';
import { useHasGms } from '@/hooks/googleServices';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { Walkthrough } from '@/features/home/Walkthrough';
import { useAppStateListener } from '@/hooks/useAppStateListener';
import { useKitFonts } from '@/hooks/useKitFonts';
import { useSharedOrientation } from '@/hooks/useSharedOrientation';
import { AppPatNavigator } from '@/navigation/AppPatNavigator';
import { BrowserHistory, noAddresses } from '@/navigation/browserHistory';
import { later } from '@/navigation/later';
import { pageTitle } from '@/navigation/pageTitle';
import { PaymentProvider } from '@/platform/payments';
import { launchScreen } from '@/platform/splash';
import { getData } from '@/platform/storage/deviceData';
import { startTracking } from '@/services/analytics';
import { NavigationRef } from '@/services/handles';
import { configureMonitoring, errorsHandleCrash } from '@/services/monitoring';
import { SHOW_KEYS, showKeys } from '@/services/translation';
import { resourceActions } from '@/store/resourceActions';
import { resetError401 } from '@/store/slices/core';
import { setDevSetting } from '@/store/slices/dev';
import type { RootState } from '@/store/types';
import { runSagaMiddleware } from '@/store/workers';
import { colors } from '@/theme/colors';
import { Maintenance } from './Maintenance';
import { useEncryptionKelvo, useMaintenanceKelvo } from './useServiceStatus';
import { Websocket } from './Websocket';

const Overlays = later('Overlays');
const SessionFollower = later('SessionFollower');
const navigationTheme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };
const CONNECTION_INFORMATION_DELAY = 5000;
/** A browser runs the tabs' scripts at their first use: here, while the introduction is read. */
const TABS_DELAY = 300;

launchScreen.keep();

/** Starts the workers, for the environment chosen at run time where the build allows a choice. */
function useStart(): boolean {
  const dispatch = useAppDispatch();
  const isResetting = useAppSelector((state) => state.dev.RESET_NAVIGATION);
  const [isStarted, setStarted] = useState(false);

  useEffect(() => {
    if (isResetting) return undefined;
    const start = () => {
      launchScreen.hide();
      runSagaMiddleware();
      setStarted(true);
      dispatch(resetError401());
    };
    if (getEnv('IS_DEV') || isQA()) {
      const areKeysShown = getData(SHOW_KEYS);
      void LocalStaticDevStorage.init('App', async () => {
        showKeys((await areKeysShown) === true);
        start();
      });
      // Another environment may be chosen next: every screen is built anew for it.
      return () => setStarted(false);
    }
    start();
    return undefined;
  }, [isResetting, dispatch]);

  return isStarted;
}

/** Crash reports carry the user; the platform learns of each login's device a little later. */
function useMonitoring(isStarted: boolean): void {
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.users.item);
  const isLoggedIn = Boolean(user?.isLoggedIn?.());
  const store = useStore<RootState>();

  // A refreshed record of the same login is no new login.
  const introduce = useEffectEvent((isConnected: boolean) =>
    requestAnimationFrame(() => {
      configureMonitoring(user);
      if (!isConnected) return;
      setTimeout(() => {
        // Who signed out meanwhile has no device to tell of.
        if (store.getState().users.item)
          dispatch(resourceActions.pat.connectionInformation.create(undefined));
      }, CONNECTION_INFORMATION_DELAY);
    }),
  );
  useEffect(() => void introduce(isStarted && isLoggedIn), [isStarted, isLoggedIn]);
}

/**
 * Android draws an app behind its navigation bar too, which would lie over the tabs and take their touches.
 * So the app ends above that bar; the inner provider tells the screens that nothing covers their lower edge.
 */
function AboveNavigationBar({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  if (Platform.OS !== 'android') return children;
  return (
    <View style={[styles.fill, { paddingBottom: bottom, backgroundColor: colors.trueWhite }]}>
      <SafeAreaProvider>{children}</SafeAreaProvider>
    </View>
  );
}

/**
 * The screen readers of phones don't keep to an open sheet by themselves: the page behind it steps back.
 * What lies under the maintenance page is out of reach for everybody, also by a browser's keyboard.
 */
function Page({ isInMaintenance, children }: { isInMaintenance: boolean; children: ReactNode }) {
  const isBehindSheet = useAppSelector(
    ({ overlay }) => !!overlay.bottomSheet || !!(overlay.bottomSheetV2 && overlay.bottomSheetV2.content),
  );
  const isCovered = isBehindSheet || isInMaintenance;
  return (
    <View
      {...{ inert: isInMaintenance }}
      collapsable={false}
      accessibilityElementsHidden={isCovered}
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
      style={styles.fill}
    >
      {children}
    </View>
  );
}

/** The introduction of a new installation. An account's end empties the store later on, and shows none. */
function useIntroduction(): boolean {
  const isNew = useAppSelector((state) => state.global.firstLaunch);
  const [isOver, setOver] = useState(!isNew);
  if (!isNew && !isOver) setOver(true);
  useEffect(() => {
    if (isOver) return undefined;
    const timer = setTimeout(() => void AppPatNavigator, TABS_DELAY);
    return () => clearTimeout(timer);
  }, [isOver]);
  return !isOver;
}

export function App() {
  const dispatch = useAppDispatch();
  const areFontsReady = useKitFonts();
  useEffect(() => startTracking(), []);
  useSharedOrientation();
  useAppStateListener();
  useHasGms();
  const isStarted = useStart();
  const { isOnline } = useMaintenanceKelvo(isStarted);
  // A call goes on without the platform, and the patient has to see it and to be able to hang up.
  const isInCall = useAppSelector(({ videoSessions }) =>
    Boolean(videoSessions.item?.isVideoSessionStarted()),
  );
  const isInMaintenance = !isOnline && !isInCall;
  useEncryptionKelvo(isStarted);
  useMonitoring(isStarted);
  useEffect(errorsHandleCrash, []);
  const isIntroducing = useIntroduction();

  const lastRoute = useRef<string>(undefined);
  const mirrorRoute = useCallback(() => {
    const name = NavigationRef.current?.getCurrentRoute()?.name ?? '';
    if (name !== lastRoute.current) dispatch(setDevSetting('CURRENT_SCREEN', name));
    lastRoute.current = name;
  }, [dispatch]);

  if (!isStarted || !areFontsReady) return <SplashScreen />;

  return (
    <PaymentProvider publishableKey={getEnv('STRIPE_API_KEY')}>
      <GestureRoot style={styles.fill}>
        <AboveNavigationBar>
          <NavigationContainer
            ref={NavigationRef}
            theme={navigationTheme}
            linking={noAddresses}
            onStateChange={mirrorRoute}
            documentTitle={{ formatter: (_options, route) => pageTitle(route?.name) }}
          >
            <StatusBar style="light" />
            <BrowserHistory />
            <View style={styles.fill}>
              <AreModalsHidden value={isInMaintenance}>
                <Page isInMaintenance={isInMaintenance}>
                  {isIntroducing ? <Walkthrough /> : <AppPatNavigator />}
                </Page>
                <View pointerEvents="box-none" style={styles.top}>
                  <HeaderOfflineBanner />
                </View>
                <Overlays />
              </AreModalsHidden>
              <Websocket />
              <SessionFollower />
              {isInMaintenance && <Maintenance />}
            </View>
          </NavigationContainer>
        </AboveNavigationBar>
      </GestureRoot>
    </PaymentProvider>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  top: { position: 'absolute', top: 0, width: '100%' },
});
