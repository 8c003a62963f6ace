/** A bundled picture, as the image views take it. */
declare module '*.png' {
  import type { ImageURISource } from 'react-native';

  const picture: ImageURISource | number;
  export default picture;
}
