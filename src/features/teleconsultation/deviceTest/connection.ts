import type { TextKey } from '@/services/translation';
import { colors } from '@/theme/colors';

/** What a measurement gives when nothing came. */
export const NO_CONNECTION = -1;

/** The speed-test file's size in bits: 1.5 megabytes. */
const FILE_SIZE = 12_000_000;

const toHundredths = (value: number) => Math.round(value * 100) / 100;

/** The speed, in megabits a second, at which the speed-test file came in so many milliseconds. */
export function speedOf(milliseconds: number): number {
  const bits = toHundredths(FILE_SIZE / (milliseconds / 1000));
  return toHundredths(toHundredths(bits / 1024) / 1024);
}

export interface StatusConection {
  color: string;
  title: TextKey;
  /** The advice; it, its icon and the color behind it are empty when all is well. */
  text: TextKey | '';
  iconName: string;
  bgColor: string;
  connectionValue: string;
}

const none = {
  title: 'TLC_TEST_BAD_CO',
  color: colors.red,
  text: 'not_connected',
  iconName: 'exclamation-circle',
  bgColor: '#FFF5F5',
} as const;
const bad = { ...none, text: 'connection_low_more_info' } as const;
const middle = {
  title: 'TLC_TEST_MIDDLE_CO',
  color: colors.orange,
  text: 'TLC_TEST_ADVISE_WIFI',
  iconName: 'warning',
  bgColor: '#FEF3EA',
} as const;
const good = { title: 'TLC_TEST_GOOD_CO', color: '#28C38F', text: '', iconName: '', bgColor: '' } as const;

/** What a measured speed means for a video consultation. */
export function getStatusConection(speed: number): StatusConection {
  if (speed === NO_CONNECTION) return { ...none, connectionValue: `${speed}  Mbps` };
  const verdict = speed < 5 ? bad : speed < 15 ? middle : good;
  return { ...verdict, connectionValue: `${speed.toFixed(2)}  Mbps` };
}
