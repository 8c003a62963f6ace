/**
 * The address of a web page that a practice has typed, also without its "https://".
 * Anything else ("javascript:", "intent:") could do more than open a page, and gives nothing.
 */
export function webAddress(text?: string | null): string | undefined {
  const typed = text?.trim() ?? '';
  if (/^https?:\/\/[^\s/]+/i.test(typed)) return typed;
  return /^[\w-]+(\.[\w-]+)+([/?#]\S*)?$/.test(typed) ? `https://${typed}` : undefined;
}
