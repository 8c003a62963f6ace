import { Linking, Platform } from 'react-native';
import { getEnv } from '@/config/getEnv';
import type { MapPoint } from '@/platform/map/types';

export interface MapsPlace extends MapPoint {
  address: string;
}

const open = (url: string) =>
  Linking.openURL(url).then(
    () => true,
    () => false,
  );

/** Shows a place in the phone's maps application; where there is none, on a web page. */
export async function openMaps({ latitude, longitude, address }: MapsPlace): Promise<void> {
  const place = `${latitude},${longitude}?q=${encodeURIComponent(address)}`;
  const scheme = Platform.select({ ios: 'maps:', android: 'geo:' });
  if (scheme && (await open(scheme + place))) return;
  await open(`${getEnv('URL_WEB_MAP')}/maps/@${place}`);
}
