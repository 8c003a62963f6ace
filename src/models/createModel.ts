import { AgendaSettings } from './AgendaSettings';
import { Appointments } from './Appointments';
import { _BaseModel, type ModelSource } from './BaseModel';
import { CardHcd } from './CardHcd';
import { ConsultationReason } from './ConsultationReason';
import { Document } from './Document';
import { Patient } from './Patient';
import { User } from './User';
import { VideoSession } from './VideoSession';

export const modelClasses = {
  videoSessions: VideoSession,
  appointments: Appointments,
  users: User,
  cardHcd: CardHcd,
  hcdTlcImmediate: CardHcd,
  practitioners: CardHcd,
  documents: Document,
  agendaSettings: AgendaSettings,
  consultationReason: ConsultationReason,
  patients: Patient,
  weekTemplateCycles: _BaseModel,
};

export type ModelKey = keyof typeof modelClasses;
export type ModelOf<Key extends ModelKey> = InstanceType<(typeof modelClasses)[Key]>;

/** Makes a server's record the model that the key names; nothing makes an empty one. */
export function coreJsonToModel<Key extends ModelKey>(key: Key, record?: ModelSource): ModelOf<Key> {
  const Model = modelClasses[key] as new (record?: ModelSource) => ModelOf<Key>;
  if (!Model) throw new Error(`CoreJsonToModel, missing key ${key}`);
  return new Model(record);
}
