import { Platform, View } from 'react-native';
import type * as gallery from '@/features/gallery/GalleryScreen';

/**
 * What the first screen does without. A browser fetches it as one file once that screen stands, see `later.tsx`.
 * It is one file for all, as the bundler moves whatever two of them share back to the start.
 */
export { Attention } from '@/components/organisms/Attention';
export { PaymentInformations } from '@/features/account/PaymentInformations';
export { ChangeEmail } from '@/features/account/email/ChangeEmail';
export { EmailChanged } from '@/features/account/email/EmailChanged';
export { AccountIdentifiers } from '@/features/account/identifiers/AccountIdentifiers';
export { ForgotPassword } from '@/features/account/login/ForgotPassword';
export { LoginScreen } from '@/features/account/login/LoginScreen';
export { Terms } from '@/features/account/login/Terms';
export { Menu } from '@/features/account/menu/Menu';
export { ChangePassword } from '@/features/account/password/ChangePassword';
export { ChangePhoneNumber } from '@/features/account/phone/ChangePhoneNumber';
export { AddRelative } from '@/features/account/profiles/AddRelative';
export { PhoneCodeValidation } from '@/features/account/registration/PhoneCodeValidation';
export { RegisterAccount } from '@/features/account/registration/RegisterAccount';
export { RegisterFinal } from '@/features/account/registration/RegisterFinal';
export { EntitySheet } from '@/features/pages/EntitySheet';
export { HomeServices } from '@/features/home/services/HomeServices';
export { MedicalTeam } from '@/features/careTeam/MedicalTeam';
export { Medication } from '@/features/medication/Medication';
export { MedicationDetails } from '@/features/medication/sheet/MedicationDetails';
export { SearchMedication } from '@/features/medication/SearchMedication';
export { PatientMedicalTeams } from '@/features/careTeam/PatientMedicalTeams';
export { PatDocumentProgressBar } from '@/components/documents/PatDocumentProgressBar';
export { DocumentUpload } from '@/features/documents/upload/DocumentUpload';
export { TabViewAppointments } from '@/features/appointments/list/TabViewAppointments';
export { AppointmentDetails } from '@/features/appointments/details/AppointmentDetails';
export { UpdateAvailabilitiesAppointment } from '@/features/appointments/details/UpdateAvailabilitiesAppointment';
export { AppointmentTunnel } from '@/features/booking/AppointmentTunnel';
export { HomeSearch } from '@/features/search/home/HomeSearch';
export { ResultSearch } from '@/features/search/results/ResultSearch';
export { CitySearch } from '@/features/search/place/CitySearch';
export { HcdSearch } from '@/features/search/practitioners/HcdSearch';
export { SearchableSelect } from '@/features/search/select/SearchableSelect';
export { DocumentRecipientsList } from '@/features/documents/list/DocumentRecipientsList';
export { DocumentStackContainer } from '@/features/documents/list/DocumentStackContainer';
export { DocumentsListViewer } from '@/features/documents/list/DocumentsListViewer';
export { DocumentsCarrouselViewer } from '@/features/documents/viewer/DocumentsCarrouselViewer';
export { ManualAddressForm } from '@/forms/screens/ManualAddressForm';
export { SearchList } from '@/forms/screens/SearchList';
export { SessionFollower } from '@/features/teleconsultation/session/SessionFollower';
export { Teleconsultation } from '@/features/teleconsultation/session/Teleconsultation';
export { TeleconsultationDeviceTest } from '@/features/teleconsultation/deviceTest/TeleconsultationDeviceTest';
export { TeleconsultationFindImmediate } from '@/features/teleconsultation/finder/TeleconsultationFindImmediate';
export { TeleconsultationValidationList } from '@/features/teleconsultation/checklist/TeleconsultationValidationList';
export { Contact } from '@/features/support/Contact';
export { Overlays } from '@/root/Overlays';
export { Queries } from '@/root/Queries';

/** A tool of ours. The bundler knows this condition, and leaves the gallery out of what the phones' stores get. */
export const GalleryScreen =
  Platform.OS === 'web' || __DEV__
    ? (require('@/features/gallery/GalleryScreen') as typeof gallery).GalleryScreen
    : View;
