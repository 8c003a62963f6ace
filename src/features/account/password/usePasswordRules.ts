import { useCallback, useState } from 'react';

type Rules = [hasLength: boolean, hasDigit: boolean, hasLowerCase: boolean, hasUpperCase: boolean];

/** Hints only: the field's own validator asks for less. Neither counts an accented capital. */
const rulesOf = (password: string): Rules => [
  password.length >= 8,
  /[0-9]/.test(password),
  /[a-zàâæçéèêëîïôœùûüÿ]/.test(password),
  /[A-Z]/.test(password),
];

/** Tells which of the password rules a new password meets: `[update, hasLength, hasDigit, hasLowerCase, hasUpperCase]`. */
export function usePasswordRules(): [update: (password: string) => void, ...Rules] {
  const [rules, setRules] = useState(() => rulesOf(''));
  const update = useCallback((password: string) => setRules(rulesOf(password.trim())), []);
  return [update, ...rules];
}
