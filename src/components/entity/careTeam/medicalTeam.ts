import type { AnyRecord } from '@core/types';
import { readList } from '@/services/readList';
import { CardHcd } from '@/models/CardHcd';
import { ReduxStore } from '@/services/handles';
import { patActions } from '@/store/resourceActions';

/** Who treats the account's people. */
export interface MedicalTeamGroups {
  practitioners: CardHcd[];
  pharmacies: CardHcd[];
  centers: CardHcd[];
}

interface Member extends AnyRecord {
  card: AnyRecord;
  nextAvailabilities?: AnyRecord[];
}

export const medicalTeamKey = ['medicalTeam'];
export const noMedicalTeam: MedicalTeamGroups = { practitioners: [], pharmacies: [], centers: [] };

/** A card always has a practitioner, if an empty one; the server's record tells whether there is one. */
function group(members: readonly Member[]): MedicalTeamGroups {
  const people = members.filter(({ card }) => card.professional);
  const places = members.filter(({ card }) => !card.professional).map(({ card }) => new CardHcd(card));
  return {
    practitioners: people.map(({ card, nextAvailabilities }) => new CardHcd(card, nextAvailabilities)),
    pharmacies: places.filter((card) => card.isPharmacy()),
    centers: places.filter((card) => !card.isPharmacy()),
  };
}

/** Nobody signed in has no team. */
export async function fetchMedicalTeam(): Promise<MedicalTeamGroups> {
  const store = ReduxStore.current;
  if (!store?.getState().users.item?.isLoggedIn?.()) return noMedicalTeam;
  return group((await readList(store.dispatch, patActions.careTeamActions.getList())) as Member[]);
}
