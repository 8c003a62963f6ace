/*
 * Shows a prompt, a button that opens the upload modal, and below it the documents from either
 * side. It fetches nothing itself: the lists and the loading state come from the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { DocumentFlatList } from '@/components/documents/DocumentFlatList';
import { Button2 } from '@/forms/inputs/Button2';
import type { Appointments } from '@/models/Appointments';
import { AppConstants } from '@/models/constants/appConstants';
import type { Document } from '@/models/Document';
import { navigation } from '@/navigation/navigation';
import { DOCUMENTS_UPLOAD_MODAL } from '@/navigation/routes';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';

/**
 * Shared by the lists and the upload modal, so that both work in the same document context.
 */
const context = AppConstants.DOCUMENT_CONTEXT.PAT.APPOINTMENT;

export interface AppointmentAddDocumentProps {
  /**
   * Null becomes undefined on the way to the modal; without an appointment the button still opens
   * it.
   */
  appointment?: Appointments | null;
  /** Sent by the patient. */
  documents: readonly Document[];
  /**
   * Sent by the practitioner, and shown second under its own title.
   */
  documentsReceived: readonly Document[];
  /**
   * Puts a spinner in place of both lists, even when they hold documents; the button stays usable.
   */
  isLoading?: boolean;
}

/**
 * An empty list leaves out its title too, so with nothing sent by either side the prompt and the
 * button stand alone.
 */
const Documents = ({ title, documents }: { title: string; documents: readonly Document[] }) =>
  documents.length > 0 ? (
    <>
      <Text style={styles.title}>{title}</Text>
      <DocumentFlatList header={false} shouldScroll={false} context={context} documents={documents} />
    </>
  ) : null;

/** What patient and practitioner have sent each other, and the way to send more. */
export const AppointmentAddDocument = ({
  appointment,
  documents,
  documentsReceived,
  isLoading = false,
}: AppointmentAddDocumentProps) => (
  <View>
    <Text style={styles.text}>{t('ADD_DOC_FOR_APPOINTMENT')}</Text>
    <Button2
      outline
      testID="AppointmentAddDocument/Send"
      text="Envoyer un document"
      onPress={() =>
        navigation.navigate(DOCUMENTS_UPLOAD_MODAL, { context, appointment: appointment ?? undefined })
      }
      style={styles.button}
    />
    {isLoading ? (
      <Spinner color={colors.primary} />
    ) : (
      <>
        <Documents title={t('SENT_BY_YOU')} documents={documents} />
        <Documents title={t('SENT_BY_PRACTIONER')} documents={documentsReceived} />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  text: { paddingLeft: 10, fontSize: normalize(12), color: colors.txtDarkGrey },
  button: { marginVertical: 12 },
  title: { marginTop: 8, fontFamily: fonts.semiBold, fontSize: normalize(13), color: colors.txtBlack },
});
