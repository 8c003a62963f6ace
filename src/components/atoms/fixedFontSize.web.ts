/** A browser's own zoom serves those who need larger texts. */
export function keepFontSizesFixed(): void {}
