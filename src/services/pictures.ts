import centerPicture from '@/assets/images/img/center.png';
import practitionerPicture from '@/assets/images/img/practitioner.png';
import { getEnv } from '@/config/getEnv';
import { AppConstants } from '@/models/constants/appConstants';

/** The address of a stored picture or file; empty without an id. */
export const getAvatarURL = (id?: string | number | null) =>
  id ? `${getEnv('URL')}/pat-public/files/${id}` : '';

/** The address of a practitioner's avatar, to be asked for with the headers of `useImageHeader`. */
export const getAppProAvatarURL = (id?: string | number | null) =>
  id ? `${getEnv('URL_NODE')}/avatars/${id}` : '';

/** What stands in for a missing picture. */
export const getDefaultImage = (kind?: string) =>
  kind === AppConstants.CENTER ? centerPicture : practitionerPicture;

/** Whether a media type is a picture's. */
export const imageIs = (type: unknown): boolean => typeof type === 'string' && type.split('/')[0] === 'image';
