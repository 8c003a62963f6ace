import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { asyncActions } from '@core/serial/asyncActions';
import type { RequestFailure } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import { patActions } from '@/store/resourceActions';
import { storagePercent } from './storage';

interface SizeAnswer {
  totalDocumentSize?: number;
  totalSizeAllowed?: number;
}

interface Size {
  usedBytes: number;
  allowedBytes: number;
  failure?: RequestFailure;
}

const notYet: Size = { usedBytes: -1, allowedBytes: -1 };

/**
 * How much room the patient's documents take, read each time that the screen comes to the front. Who shows no failure
 * `repeats`: it is read until there is an answer.
 */
export function usePatDocumentSize({ repeats = false } = {}) {
  const dispatch = useAppDispatch();
  const [{ usedBytes, allowedBytes, failure }, setSize] = useState(notYet);
  const latest = useRef(0);

  const fetchDocumentSize = useCallback(() => {
    latest.current += 1;
    const turn = latest.current;
    const show = (size: Size) => {
      if (turn === latest.current) setSize(size);
    };
    // A failure gives way to the wait; figures stay until there are newer ones.
    setSize((size) => (size.failure ? notYet : size));
    const read = patActions.documentsActions.getList({ limit: 1 });
    const repeatWhile = repeats ? () => turn === latest.current : undefined;
    asyncActions<SizeAnswer | undefined>(dispatch, { ...read, repeatWhile }).then(
      (answer) =>
        show({ usedBytes: answer?.totalDocumentSize || 0, allowedBytes: answer?.totalSizeAllowed || 0 }),
      (reason: RequestFailure) => show({ usedBytes: 0, allowedBytes: 0, failure: reason }),
    );
  }, [dispatch, repeats]);
  useFocusEffect(fetchDocumentSize);

  const percent = storagePercent(usedBytes, allowedBytes);
  const canUpload = usedBytes < allowedBytes;
  return [usedBytes, allowedBytes, percent, canUpload, failure, fetchDocumentSize] as const;
}
