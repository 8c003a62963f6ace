import { HomeAgendaAndAppointmentCards } from './HomeAgendaAndAppointmentCards';
import { HomeCarrouselMarketing } from './HomeCarrouselMarketing';

/** What a patient comes back for; a visitor reads what Kelvo offers. */
export const FlatListApplicationCard = ({ connected = false }: { connected?: boolean }) =>
  connected ? <HomeAgendaAndAppointmentCards /> : <HomeCarrouselMarketing />;
