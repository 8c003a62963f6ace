import { useCallback, useEffect, useState } from 'react';

/** Whether a field has the focus or its picker is open, told to the renderer at the start and at each change. */
export function useFocusReport(report?: (isFocused: boolean) => void) {
  const [isFocused, setFocused] = useState(false);
  useEffect(() => report?.(isFocused), [isFocused, report]);
  const focus = useCallback(() => setFocused(true), []);
  const blur = useCallback(() => setFocused(false), []);
  return { isFocused, focus, blur };
}
