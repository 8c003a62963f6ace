import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';
import type { CameraPreviewProps } from './types';

export const CameraPreview = ({ onFailure }: CameraPreviewProps) => (
  <CameraView facing="front" onMountError={onFailure} style={styles.fill} />
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
