import { AppConstants } from '@/models/constants/appConstants';
import type { Document } from '@/models/Document';
import type { Id } from '@core/types';

const { ALL, RECEIVED, SENT } = AppConstants.DOCUMENT_DIRECTIONS;
export type Direction = typeof ALL | typeof RECEIVED | typeof SENT;

/** Whether a document came from a practitioner, or went out. */
export const directions: readonly { value: Direction; text: string; has: (document: Document) => boolean }[] =
  [
    { value: ALL, text: 'Tous', has: () => true },
    { value: RECEIVED, text: 'Reçus', has: (document) => document.isSentByPro() },
    { value: SENT, text: 'Envoyés', has: (document) => !document.isSentByPro() },
  ];

export const directionOf = (value: Direction) =>
  directions.find((one) => one.value === value) ?? directions[0]!;

const timeOf = ({ creationDate }: Document) => Date.parse(creationDate ?? '') || 0;

export const newestFirst = (documents: readonly Document[]): Document[] =>
  documents.toSorted((one, other) => timeOf(other) - timeOf(one));

/** Those that pass both filters; without a profile, everybody's. */
export const filterDocuments = (
  documents: readonly Document[],
  direction: Direction,
  profileId: Id | false | undefined,
): Document[] => {
  const { has } = directionOf(direction);
  return documents.filter((document) => has(document) && (!profileId || document.profileId === profileId));
};
