// Only the gallery uses this file.
/** The blocks that a page about one appointment can be made of. */
export { AppointmentAddDocument } from './AppointmentAddDocument';
export { AppointmentItemCalendar } from './AppointmentItemCalendar';
export { AppointmentItemInformations } from './AppointmentItemInformations';
export { AppointmentItemInstructions } from './AppointmentItemInstructions';
export { AppointmentItemPhone } from './AppointmentItemPhone';
export { AppointmentItemTLCInfos } from './AppointmentItemTLCInfos';
export { AppointmentItemTLCOver } from './AppointmentItemTLCOver';
