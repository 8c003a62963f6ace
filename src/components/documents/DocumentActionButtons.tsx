import { StyleSheet, type ColorValue } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import type { Document } from '@/models/Document';
import { colors } from '@/theme/colors';
import { touchSquare } from '@/theme/metrics';
import { usePatDocumentActions } from './usePatDocumentActions';

export interface DocumentActionButtonsProps {
  document: Document;
  dotSize?: number;
  dotColor?: ColorValue;
  context?: string;
  /** Deleting closes the viewer too. */
  isFromViewer?: boolean;
}

/** Opens the menu of a document. */
export function DocumentActionButtons({
  document,
  dotSize = 20,
  dotColor = colors.trueWhite,
  context = '',
  isFromViewer = false,
}: DocumentActionButtonsProps) {
  const [, , handleOpenMenu] = usePatDocumentActions();
  return (
    <TouchableOpacity
      testID="DocumentActionButtons/showDeleteModal"
      accessibilityLabel={`Actions pour ${document.name ?? 'ce document'}`}
      onPress={() => handleOpenMenu(document, context, isFromViewer)}
      style={styles.button}
    >
      <Icon type="MaterialCommunityIcons" name="dots-vertical" size={dotSize} color={dotColor} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: touchSquare,
});
