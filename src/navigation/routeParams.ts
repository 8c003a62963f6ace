import type { ReactNode } from 'react';
import type { AnyRecord, Id } from '@core/types';
import type { FieldDescriptor, FormObject } from '@/forms/types';
import type { Appointments } from '@/models/Appointments';
import type { Document } from '@/models/Document';
import type { UserPatientProfile } from '@/models/UserPatientProfile';
import type { VideoSession } from '@/models/VideoSession';
import type { PickedFile } from '@/platform/filePicker/types';

/** The page of a practitioner or centre. */
export interface EntitySheetParams {
  /** A card, a suggestion, or a member of a centre. */
  item: AnyRecord;
  url?: string;
  centerSelected?: Id;
  context?: string;
  title?: string;
  headerRight?: ReactNode;
  /** The page takes the place of another one without sliding in. */
  disableAnimation?: boolean;
}

export interface HcdSearchParams {
  /** The speciality or expertise that is searched. */
  item: AnyRecord;
  city?: AnyRecord | false;
  isVaccine?: boolean;
  /** Opened from the medication lookup: the way back leads home. */
  isFromPosolex?: boolean;
}

export interface SearchableSelectParams {
  type?: string;
  onSelect?: (row: AnyRecord) => void;
  data?: AnyRecord[];
  placeholder?: string;
  initialValue?: string;
  autoFocus?: boolean;
  title?: string;
  create?: { component: RouteName; icon?: string };
  testID?: string;
  isPatientLimited?: boolean;
  onLimitToKnownPatient?: (isLimited: boolean) => void;
  onSearch?: AnyRecord;
}

export interface DocumentUploadParams {
  context?: string;
  patient?: AnyRecord;
  appointment?: Appointments | AnyRecord;
  videoSession?: VideoSession | AnyRecord;
  /** The centres that get the document with the upload; the first one counts. */
  centersTree?: { id: Id }[] | null;
  documentId?: Id;
  /** Already chosen. */
  file?: PickedFile;
}

export interface DocumentsListParams {
  context?: string;
  /** Given when a document is to be picked instead of opened. */
  handlePressDocument?: (document: Document) => void;
}

export interface DocumentsViewerParams {
  documents: Document[];
  /** 0 or absent shows all of them. */
  initialDocumentId?: Id;
  isReadOnly?: boolean;
  context?: string;
}

export interface AddRelativeParams {
  /** The profile to edit; without one the screen creates a profile. */
  initialValues?: Partial<UserPatientProfile>;
  /** The profile is, or becomes, the account holder's own. */
  isMainRelative?: boolean;
  /** Called with a created profile. */
  onSuccess?: (profile?: AnyRecord) => void;
  /** Opened by a patient chooser, which shows its new choice a moment before the screen closes. */
  isFromTlc?: boolean;
  title?: string;
}

interface RegistrationParams {
  /** True for a registration in the middle of a booking, which then goes on. */
  doNotRedirectHome?: boolean;
}

export interface SearchListParams {
  pageTitle: string;
  renderItem: (item: AnyRecord) => ReactNode;
  /** Where the results lie in the store. */
  searchResultStorePath?: string;
  searchFunction?: FieldDescriptor['searchFunction'];
  /** Forgets the results: other searches would take them for the place that is wanted there. */
  cleanFunction?: () => void;
  /** Searched for as soon as the screen shows. */
  value?: string;
  placeholder?: string;
  handleSelect: (item: AnyRecord) => void;
  form: FormObject;
}

/** An appointment's own id; without one the screen shows the appointment that the store holds. */
type AppointmentParams = { itemId?: Id } | undefined;

/** Every screen's name and what it wants to be told. `undefined` allows to say nothing. */
export type RouteParams = {
  Main: undefined;

  home: undefined;
  main_search: undefined;
  tlc: undefined;
  other: undefined;
  login: undefined;

  appointments: undefined;
  Details: undefined;
  appointment_details: AppointmentParams;
  AppointmentDetailsModal: AppointmentParams;
  AppointmentDetailsLink: AppointmentParams;
  update_availabilities_appointment: { appointment?: Appointments } | undefined;
  appointment_tunnel: { forcePop?: boolean; headerLeft?: () => ReactNode } | undefined;

  search: undefined;
  /** What is searched; `hasPlace` when the place is known as well. */
  result_search: (AnyRecord & { hasPlace?: boolean }) | undefined;
  city_search: { item?: AnyRecord } | undefined;
  city_search_modal: { itemFrom?: AnyRecord } | undefined;
  pratician_search: HcdSearchParams;
  searchable_select: SearchableSelectParams;
  entity_card: EntitySheetParams;
  entity_card_modal: EntitySheetParams;
  Patient_Medical_Teams: undefined;
  medical_team: undefined;

  documents: undefined;
  documents_tabs: undefined;
  documents_list_viewer: DocumentsListParams | undefined;
  documents_carrousel_viewer: DocumentsViewerParams;
  document_recipient_list: undefined;
  documents_share_modal: undefined;
  document_upload: DocumentUploadParams | undefined;
  documents_upload_modal: DocumentUploadParams | undefined;

  tlc_find:
    | { date?: number; centerId?: Id; practitionerId?: Id; appointmentId?: Id; withInitialScreen?: boolean }
    | undefined;
  tlc_tunnel: { appointment?: Appointments | AnyRecord } | undefined;
  tlc_start: { videoSession?: VideoSession } | undefined;
  tlc_device_test: { appointment?: Appointments } | undefined;

  menu: undefined;
  add_relative: AddRelativeParams | undefined;
  patient_create_modal: AddRelativeParams | undefined;
  update_relative_account: AddRelativeParams | undefined;
  account_identifier: undefined;
  menu_account_identifier: undefined;
  payment_information: undefined;
  MENU_payment_information: undefined;
  change_password: undefined;
  change_phone_number: undefined;
  CHANGE_EMAIL: undefined;
  CONGRATS_CHANGED_EMAIL: { validation?: string; userId?: string } | undefined;

  login_modal: undefined;
  forget_password: undefined;
  register: RegistrationParams | undefined;
  register_modal: RegistrationParams | undefined;
  terms: undefined;
  register_2: (RegistrationParams & { sendCode?: boolean }) | undefined;
  register_final: RegistrationParams | undefined;

  contact: undefined;

  medication: undefined;
  medication_search: undefined;
  medication_details: { drugId: Id };

  modal_search_list: SearchListParams;
  /** `handleSelect` fills the field that asked, and closes the search. */
  modal_address_manual_form: Pick<SearchListParams, 'form' | 'handleSelect'>;

  /** Developer builds only. */
  gallery: undefined;

  // Screens of the practitioners' app, which shares these models: here there is nothing to open.
  Do: { videoSession?: VideoSession; backButtonVisible?: boolean };
  patient_sheet_modal: { patientId?: Id; onSave?: (saved: unknown) => void };
};

export type RouteName = keyof RouteParams;

/** A route, or one inside another ("tlc.tlc_tunnel"): the holder's name, a point, its own name. */
export type Target = RouteName | `${string}.${RouteName}`;

export type ParamsOf<Name extends Target> = Name extends RouteName
  ? RouteParams[Name]
  : Name extends `${string}.${infer Inner extends RouteName}`
    ? RouteParams[Inner]
    : never;

/** The arguments after the name: none is needed where the screen wants to be told nothing. */
export type ParamsArgument<Name extends Target> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];
