import { getEnv } from '@/config/getEnv';
import { featureAnalytics } from '@/platform/analytics';
import type { AnyRecord } from '@core/types';

type EventMapping = readonly [category: string, action: string, name?: string];

/**
 * What a press reports, by the identifier of the control. Other identifiers report nothing.
 * The reports at the analytics server are built on these very texts, odd ones included.
 */
const eventsMapper: Readonly<Record<string, EventMapping>> = {
  'Home/HomeInput': ['HOME', '_PressSearchBar'],
  'ApplicationCard/Document': ['HOME', '_PressDocuments'],
  'ApplicationCard / RDV': ['HOME', '_PressAppointments'],
  'applicationCard/practitionerTeams': ['HOME', '_PressHealthTeam'],
  'applicationCard/posolex': ['HOME', '_PressPosolex'],
  'TabBar/home': ['BOTTOMTAB', '_PressHome'],
  'TabBar/main_search': ['BOTTOMTAB', '_PressSearch'],
  'TabBar/tlc': ['BOTTOMTAB', '_PressTLC'],
  'TabBar/login': ['BOTTOMTAB', '_PressLogin'],
  'TabBar/other': ['BOTTOMTAB', '_PressProfile'],
  MedicalTeamCard: ['SEARCH', '_PressMedicalTeam'],
  'CommonSearchLogout/centre-de-vaccination': ['SEARCH', '_PressCommonSearch', 'centre-de-vaccination'],
  'CommonSearchLogout/pharmacie': ['SEARCH', '_PressCommonSearch', 'pharmacie'],
  'CommonSearchLogout/rhumatologue': ['SEARCH', '_PressCommonSearch', 'rhumatologue'],
  'CommonSearchLogout/ophtalmologue': ['SEARCH', '_PressCommonSearch', 'ophtalmologue'],
  'CommonSearchLogout/gynecologue-medical-et-obstetrique': [
    'SEARCH',
    '_PressCommonSearch',
    'gynecologue-medical-et-obstetrique',
  ],
  'CommonSearchLogout/pneumologue': ['SEARCH', '_PressCommonSearch', 'pneumologue'],
  'CommonSearchLogout/medecin-generaliste': ['SEARCH', '_PressFrequentSearch', 'medecin-generaliste'],
  'CommonSearchLogout/dermatologue-et-venerologue': [
    'SEARCH',
    '_PressFrequentSearch',
    'dermatologue-et-venerologue',
  ],
  'CommonSearchLogout/masseur-kinesitherapeute': [
    'SEARCH',
    '_PressFrequentSearch',
    'masseur-kinesitherapeute',
  ],
  'CommonSearchLogout/chirurgien-dentiste': ['SEARCH', '_PressFrequentSearch', 'chirurgien-dentiste'],
  'CommonSearchLogout/cardiologue': ['SEARCH', '_PressFrequentSearch', 'cardiologue'],
  'CommonSearchLogout/pediatre': ['SEARCH', '_PressFrequentSearch', 'pediatre'],
  'RecentSearchItem/': ['SEARCH', '_PressRecentSearch'],
  'PerformSearch/practitioner': ['SEARCH', '_PerformSearch', 'practitioner'],
  'PerformSearch/speciality': ['SEARCH', '_PerformSearch', 'speciality'],
  'PerformSearch/expertise': ['SEARCH', '_PerformSearch', 'expertise'],
  'PerformSearch/center': ['SEARCH', '_PerformSearch', 'center'],
  'HomeSearchResult/HandleToggleBottomSheetDown': ['SEARCHRESULTS', '_PressMap'],
  'EntityCard/date': ['SEARCHRESULTS', '_PressDetailedHours'],
  PractitionerCard: ['SEARCHRESULTS', '_PressPractitionerCenter'],
  'PerformFilter/tlc': ['SEARCHFILTER', '_PerformPatientTypeFilter'],
  'PerformFilter/availabilities': ['SEARCHFILTER', '_PerformFeesFilter'],
  'PerformFilter/patient': ['SEARCHFILTER', '_PerformAvailibiltyFilter'],
  'PerformFilter/honorary': ['SEARCHFILTER', '_PerformFeesFilter'],
  'PerformFilter/language': ['SEARCHFILTER', '_PerformLanguageFilter'],
  'header-mini-prat_favorite_icon': ['PRATORCENTERPAGE', '_PressFavorite'],
  PressChangeCenter: ['PRATORCENTERPAGE', '_PressChangeCenter'],
  PressViewCenter: ['PRATORCENTERPAGE', '_PressViewCenter'],
  PressMoreInfoTLC: ['PRATORCENTERPAGE', '_PressMoreInfoTLC'],
  PressStartBooking: ['PRATORCENTERPAGE', '_PressStartBooking'],
  PressCTADirectTLC: ['PRATORCENTERPAGE', '_PressCTADirectTLC'],
  'presentationEntitySheet/webSiteUrl': ['PRATORCENTERPAGE', '_PressSeeWebsite'],
  SelectSpeciality: ['PRDV', '_SelectSpeciality'],
  PressGroupConsultationReason: ['PRDV', '_PressGroupConsultationReason'],
  PressConsultationReason: ['PRDV', '_PressConsultationReason'],
  SelectCenter: ['PRDV', '_SelectCenter'],
  SelectPractitioner: ['PRDV', '_SelectPractitioner'],
  SelectNoPreferencePrat: ['PRDV', '_SelectNoPreferencePrat'],
  PressAnotherDay: ['PRDV', '_PressAnotherDay'],
  SelectDate: ['PRDV', '_SelectDate'],
  'AvailabilityPicker/Button/PickADate': ['PRDV', '_PressChooseDate'],
  'Instructions/Accept': ['PRDV', '_AccepteInstruction'],
  SelectPatient: ['PRDV', '_SelectPatient'],
  SelectCard: ['PRDV', '_SelectCard'],
  'Patient/Confirm': ['PRDV', '_ConfirmAppointment'],
  PressStartTLC: ['APPOINTEMENTPAGE', '_PressStartTLC'],
  PressPastAppointmentTab: ['ALLAPPOINTEMENTPAGE', '_PressPastAppointmentTab'],
  PressFutureAppointmentTab: ['ALLAPPOINTEMENTPAGE', '_PressFutureAppointmentTab'],
};

export interface FeatureUsageEvent {
  title: string;
  description: string;
  important: number;
}

const feature = (id: string, important: number, description = ''): FeatureUsageEvent => ({
  title: `feature_pat_${id}`,
  description,
  important,
});

/** The uses of main features that are counted, see `logFirebaseEvent`. */
export const FEATURES = {
  SHARED: {
    GLOBAL: {
      START_APP: feature('global_start_app', 3, "Démarrage de l'application"),
    },
    NETWORK: {
      OFFLINE_BANNER_NO_INTERNET: feature('network_offline', 1),
      OFFLINE_BANNER_NO_KELVO: feature('network_kelvo_server_error', 1),
      OFFLINE_BANNER_BAD_CERT: feature('network_kelvo_ssl_pinning_error', 1),
      OFFLINE_BANNER_ALGOLIA_KO: feature('network_algolia_node_error', 1),
    },
    KELVO: {
      FORCE_UPDATE: feature('force_update', 2),
    },
    ACCOUNT: {
      LOGIN: feature('login', 3, 'Connexion utilisateur'),
    },
    DOCUMENTS: {
      DOCUMENT_SCAN: feature('document_scan', 2),
    },
  },
  PRO: {
    AGENDA: {
      NOTE: feature('agenda_note', 2),
      DUPLICATE_EVENT_LONG_PRESS: feature('agenda_duplicate_event_from_long_press', 1),
      COPY_EVENT_LONG_PRESS: feature('agenda_copy_event_from_long_press', 2),
      EDIT_EVENT_LONG_PRESS: feature('agenda_edit_event_from_long_press', 2),
    },
    TLC: {
      WAITING_ROOM_REMINDER: feature('tlc_waiting_room_reminder', 2),
      NO_BUNDLE_ADVERTISING_TLC_MARKETING: feature('tlc_no_bundle_advertising_page', 1),
    },
  },
  PAT: {
    ACCOUNT: {
      ADD_CARD: feature('account_add_card', 3, 'Add a credit card'),
      DELETE_CARD: feature('account_delete_card', 1, 'Remove a credit card'),
    },
    TLC: {
      DEEP_LINK: feature('tlc_deeplink', 1),
      DO_IMMEDIAT: feature('tlc_immediat_do', 3, 'Immediat teleconsultation'),
      GO_TO_IMMEDIAT_TLC_TUNNEL_VIA_DEEP_LINK: feature(
        'tlc_deeplink_tunnel',
        2,
        'Immediat teleconsultation tunnel with deeplink',
      ),
      DO_WITH_APPOINTMENT: feature('tlc_with_appointment_do', 3, 'Teleconsultation with appointment'),
    },
    RDV: {
      BOOK_APPOINTMENT: feature(
        'appointment_book',
        3,
        'Book an appointment (nothing special, by searching for a practician)',
      ),
      MAIN_SEARCH: feature('main_search_by_address_and_speciality', 3, 'Search (by locality and speciality)'),
      BOOK_APPOINTMENT_IN_A_LONG_TIME_AND_SUBSCRIBE_TO_WAITING_LIST: feature(
        'appointment_book_and_waiting_list',
        2,
        'Book an appointment in a long time and subscribe to the waiting list',
      ),
    },
    GENERAL: {
      GENERAL_CARD_MANAGEMENT: feature('general_card_management', 2, 'Credit card : add & remove'),
    },
    FAVORITE: {
      TOGGLE_FAVORITE: feature('toggle_favorite', 1, 'Toggle a favorite'),
    },
  },
};

/** Sends one hit to the Matomo server. Without its address and site number there is no tracking. */
function sendHit(fields: Record<string, string>): void {
  const address = String(getEnv('ANALYTICS_URL'));
  const site = Number.parseInt(getEnv('ANALYTICS_APP_ID'), 10);
  if (!address || !site) return;
  const hit = new URLSearchParams({ idsite: String(site), rec: '1', apiv: '1', send_image: '0', ...fields });
  fetch(`${address.replace(/\/$/, '')}/matomo.php`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: hit.toString(),
  }).catch(() => {});
}

export function startTracking(): void {
  sendHit({ action_name: 'App / start' });
}

export function isTrackedEvent(id: string): boolean {
  return Object.hasOwn(eventsMapper, id);
}

export function trackEvent(id?: string, value?: number): void {
  const mapping = id !== undefined && isTrackedEvent(id) ? eventsMapper[id] : undefined;
  if (!mapping) return;
  const [category, action, name] = mapping;
  sendHit({
    e_c: category,
    e_a: action,
    ...(name && { e_n: name }),
    ...(value !== undefined && { e_v: String(value) }),
  });
}

export function logFirebaseEvent(event?: FeatureUsageEvent | string | null, parameters?: AnyRecord): void {
  if (!event) return;
  const name = typeof event === 'string' ? event : event.title;
  featureAnalytics.logEvent(name, parameters ?? { eventName: event }).catch(() => {});
}
