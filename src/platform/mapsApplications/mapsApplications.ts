import { Linking } from 'react-native';
import type { MapPoint } from '../map/types';

export interface MapsApplication {
  name: string;
  /** Tells whether the application is installed; absent for one that every phone has. */
  probe?: string;
  url: (position: MapPoint) => string;
}

const pair = ({ latitude, longitude }: MapPoint) => `${latitude},${longitude}`;

/** Opens the application where it is installed, and its page in the browser elsewhere. */
export const googleMapsUrl = (position: MapPoint) =>
  `https://www.google.com/maps/search/?api=1&query=${pair(position)}`;

const applications: MapsApplication[] = [
  { name: 'Plans', url: (position) => `maps://?q=${pair(position)}` },
  {
    name: 'Google Maps',
    probe: 'comgooglemaps://',
    url: (position) => `comgooglemaps://?q=${pair(position)}`,
  },
  { name: 'Waze', probe: 'waze://', url: (position) => `waze://?ll=${pair(position)}&navigate=yes` },
];

export async function installedMapsApplications(): Promise<MapsApplication[]> {
  const isInstalled = await Promise.all(
    applications.map(({ probe }) => !probe || Linking.canOpenURL(probe).catch(() => false)),
  );
  return applications.filter((_application, index) => isInstalled[index]);
}
