/** True for a missing or false-like value, and for a plain record or a list without entries. */
export const isEmpty = (value: unknown): boolean => {
  const content = value || {};
  const isPlain = Array.isArray(content) || Object.getPrototypeOf(content) === Object.prototype;
  return isPlain && Object.keys(content).length === 0;
};
