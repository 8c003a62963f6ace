import type { AnyRecord } from '@core/types';
import {
  AppointmentAddDocument,
  type AppointmentAddDocumentProps,
} from '@/components/appointments/AppointmentAddDocument';
import { FailedRead } from '@/components/molecules/FailedRead';
import { Button2 } from '@/forms/inputs/Button2';
import { t } from '@/services/translation';
import { DetailsPanel } from './DetailsPanel';

interface ShareDocumentEntitySheetProps extends AppointmentAddDocumentProps {
  showDownloadButton?: boolean;
  requestDownloadDocument: () => void;
  /** Why the documents, or some of them, aren't there. */
  failure?: AnyRecord;
  callbackLoadDocuments: () => void;
}

/** The documents around an appointment; a new prescription is at hand first. */
export const ShareDocumentEntitySheet = ({
  showDownloadButton = false,
  requestDownloadDocument,
  failure,
  callbackLoadDocuments,
  ...documents
}: ShareDocumentEntitySheetProps) => (
  <DetailsPanel title="Partage de document" iconName="document">
    {showDownloadButton ? (
      <Button2
        primary
        testID="ShareDocumentEntitySheet/Download"
        text={t('DOWNLOAD_PRESCRIPTION')}
        onPress={requestDownloadDocument}
      />
    ) : null}
    <AppointmentAddDocument {...documents} />
    {failure ? <FailedRead failure={failure} onRetry={callbackLoadDocuments} testID="Documents" /> : null}
  </DetailsPanel>
);
