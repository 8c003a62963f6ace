/** The front camera's live picture, as a mirror shows it. It fills its parent; nothing is recorded. */
export interface CameraPreviewProps {
  /** The camera doesn't open. */
  onFailure: () => void;
}
