import type { ComponentType } from 'react';
import type { SvgProps } from '@/platform/drawing';
import { BiologicalAnalysisIllustration } from '@/assets/illustrations/documents/BiologicalAnalysisIllustration';
import { ComplementaryPrescriptionIllustration } from '@/assets/illustrations/documents/ComplementaryPrescriptionIllustration';
import { MedicalCertificateIllustration } from '@/assets/illustrations/documents/MedicalCertificateIllustration';
import { MedicalImagingIllustration } from '@/assets/illustrations/documents/MedicalImagingIllustration';
import { OtherDocumentIllustration } from '@/assets/illustrations/documents/OtherDocumentIllustration';
import { PrescriptionIllustration } from '@/assets/illustrations/documents/PrescriptionIllustration';
import { PreventionIllustration } from '@/assets/illustrations/documents/PreventionIllustration';
import { ReportIllustration } from '@/assets/illustrations/documents/ReportIllustration';
import { SickLeaveIllustration } from '@/assets/illustrations/documents/SickLeaveIllustration';
import { AppConstants } from '@/models/constants/appConstants';
import { t } from '@/services/translation';

const pictures = new Map<string | undefined, ComponentType<SvgProps>>([
  ['PRESCRIPTION', PrescriptionIllustration],
  ['COMPLEMENTARY_PRESCRIPTION', ComplementaryPrescriptionIllustration],
  ['BIOLOGICAL_ANALYSIS', BiologicalAnalysisIllustration],
  ['MEDICAL_CERTIFICATE', MedicalCertificateIllustration],
  ['SICK_LEAVE', SickLeaveIllustration],
  ['REPORT', ReportIllustration],
  ['MEDICAL_IMAGING', MedicalImagingIllustration],
  ['PREVENTION', PreventionIllustration],
]);

/** What a document is called by its category; one that the app doesn't know is another document. */
export const documentCategoryLabel = (category: string | undefined): string =>
  AppConstants.DOCUMENT_CATEGORIES.find(({ key }) => key === category)?.text || t('DOCUMENT_TYPE_OTHER');

/** The drawing that stands for a category. */
export const documentCategoryPicture = (category: string | undefined): ComponentType<SvgProps> =>
  pictures.get(category) ?? OtherDocumentIllustration;
