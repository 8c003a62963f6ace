import { openDocument } from '@/components/documents/copies';
import { useAppSelector } from '@/hooks/store';
import type { Appointments } from '@/models/Appointments';
import { openSheet } from '@/services/messages';
import { PrescriptionChooser } from './PrescriptionChooser';
import { prescriptionsFor } from './prescriptions';

/** The way to the prescriptions of an appointment: opened at once, or chosen from a sheet when there are several. */
export function useDownLoadDocumentAppointment(appointment?: Appointments) {
  const received = useAppSelector(({ documentsReceivedAppointment }) => documentsReceivedAppointment.items);
  const prescriptions = prescriptionsFor(received, appointment?.startDate);

  const requestDownloadDocument = () => {
    const [only, ...others] = prescriptions;
    if (!only) return;
    if (others.length === 0) {
      openDocument(only);
      return;
    }
    openSheet({
      key: 'bottomSheetTlcPaymentAndDocs',
      snapPoints: ['40%', '45%'],
      content: <PrescriptionChooser documents={prescriptions} />,
    });
  };
  return { showDownloadButton: prescriptions.length > 0, requestDownloadDocument };
}
