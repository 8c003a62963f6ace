import { useMemo } from 'react';
import type { AnyRecord } from '@core/types';
import { useAppSelector } from '@/hooks/store';
import { Document } from '@/models/Document';

const isSame = (shared: AnyRecord, own: AnyRecord): boolean =>
  (own.name === shared.name && own.size === shared.size && own.category === shared.category) ||
  (shared.id !== undefined && own.sharedInformation?.sourceDocumentId === shared.id);

/** A session's documents, each as the patient's own copy of it where there is one. */
export const ownCopies = (shared: readonly AnyRecord[], own: readonly AnyRecord[]): Document[] =>
  shared.map((document) => new Document({ ...document, ...own.find((one) => isSame(document, one)) }));

export function useProDocumentsGetForTeleconsultation(session?: { documents?: readonly AnyRecord[] } | null) {
  const own = useAppSelector((state) => state.documents.items);
  const shared = session?.documents;
  const documents = useMemo(() => ownCopies(shared ?? [], own ?? []), [shared, own]);
  return { documents };
}
