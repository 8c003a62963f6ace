import { StyleSheet, View } from 'react-native';
import { ButtonIcon } from '@/components/documents/ButtonIcon';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { navigateToDocumentCreateModal } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { DocumentsListViewer } from './DocumentsListViewer';

/** The documents' first screen: the list, and the way to add one. */
export const DocumentStackContainer = () => (
  <View style={styles.screen}>
    <DocumentsListViewer />
    <ButtonIcon
      floating
      testID="DocumentStackContainer/Add"
      accessibilityLabel={t('upload_document')}
      onPress={navigateToDocumentCreateModal}
      containerStyle={styles.add}
    />
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 }, add: { bottom: 10 + heightBottomTab } });
