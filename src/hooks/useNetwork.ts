import { useAppSelector } from './store';

/** [whether both the internet and the platform answer] */
export const useNetwork = () => [
  useAppSelector(({ global }) => global.connectionStatus.internal && global.connectionStatus.external),
];
