export { TlcValidationCard } from './TlcValidationCard';
export { TlcValidationConsultationReason } from './TlcValidationConsultationReason';
export { TlcValidationInstruction } from './TlcValidationInstruction';
export { TlcValidationPatientChoice } from './TlcValidationPatientChoice';
export { TlcValidationTechRequirements } from './TlcValidationTechRequirements';
