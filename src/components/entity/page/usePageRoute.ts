import { useRoute } from '@react-navigation/native';
import { ENTITY_CARD, ENTITY_CARD_MODAL } from '@/navigation/routes';

/** Where the page of a practitioner or centre opens another one: in the navigator that holds it. */
export const usePageRoute = () => (useRoute().name === ENTITY_CARD_MODAL ? ENTITY_CARD_MODAL : ENTITY_CARD);
