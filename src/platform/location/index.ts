/*
 * Reads the device's position and reports failures with the codes of browsers. Permission is
 * settled first; then the reading races against a timer, and whichever settles first decides the
 * answer.
 */
import * as Location from 'expo-location';
import { PermissionsAndroid, Platform } from 'react-native';
import {
  PERMISSION_DENIED,
  POSITION_UNAVAILABLE,
  TIMEOUT,
  type DeviceLocation,
  type Position,
  type PositionError,
} from './types';

const failure = (code: number, message: string): PositionError => ({ code, message });

async function readPosition(enableHighAccuracy: boolean, maximumAge: number): Promise<Position> {
  // A known position within `maximumAge` is taken as it is; `enableHighAccuracy` counts only for a
  // fresh measurement.
  const known = await Location.getLastKnownPositionAsync({ maxAge: maximumAge });
  if (known) return known;
  const { High, Balanced } = Location.Accuracy;
  return Location.getCurrentPositionAsync({ accuracy: enableHighAccuracy ? High : Balanced });
}

export const deviceLocation: DeviceLocation = {
  async getCurrentPosition({ enableHighAccuracy, timeout, maximumAge }) {
    // On iOS the first use asks; on Android the screens ask beforehand.
    const ask =
      Platform.OS === 'ios'
        ? Location.requestForegroundPermissionsAsync
        : Location.getForegroundPermissionsAsync;
    const { granted } = await ask();
    if (!granted) throw failure(PERMISSION_DENIED, 'Location permission refused');

    // The timer starts after the permission is settled, so the time that the user takes to answer
    // doesn't count against `timeout`.
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timedOut = new Promise<never>((_resolve, reject) => {
      timer = setTimeout(() => reject(failure(TIMEOUT, 'Location request timed out')), timeout);
    });
    const position = readPosition(enableHighAccuracy, maximumAge).catch((error: Error) => {
      throw failure(POSITION_UNAVAILABLE, error.message);
    });
    // The timer is cleared on every outcome. A timeout doesn't stop the reading itself; its late
    // result is just ignored.
    return Promise.race([position, timedOut]).finally(() => clearTimeout(timer));
  },
  requestPermission: (rationale) =>
    PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.ACCESS_COARSE_LOCATION, {
      ...rationale,
      buttonPositive: 'OK',
    }),
};
