/** A bundled font file, as the font loader takes it. */
declare module '*.ttf' {
  const font: number;
  export default font;
}
