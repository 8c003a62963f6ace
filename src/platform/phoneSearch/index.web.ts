import type { PhoneSearch } from './types';

/** Pages can't add to it. */
export const phoneSearch: PhoneSearch = {
  replaceAll: async () => {},
  onPress: () => () => {},
};
