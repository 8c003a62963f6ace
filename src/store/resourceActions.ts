import { actionsGenerator } from '@core/actions/actionsGenerator';
import { actionsGeneratorV2 } from '@core/actions/actionsGeneratorV2';
import { hcdActions } from '@core/actions/presets';

export { hcdActions } from '@core/actions/presets';
export { devActions } from './slices/dev';
export { globalActions } from './slices/globalActions';
export { overlayActions } from './slices/overlay';
export { tunnelActions } from './slices/tunnelActions';

/** The slice that the actions target, the path on the server, the scope ("pat" when absent), the API version. */
type Row = readonly [slice: string, path: string, scope?: string, version?: string];

type Configuration = { resource: string; chunkUrlResource: string; scope?: string; version?: string };

function build<Name extends string, ActionSet>(
  rows: Record<Name, Row>,
  generate: (configuration: Configuration) => ActionSet,
): Record<Name, ActionSet> {
  const sets = Object.entries<Row>(rows).map(([name, [resource, chunkUrlResource, scope, version]]) => [
    name,
    generate({ resource, chunkUrlResource, scope, version }),
  ]);
  return Object.fromEntries(sets);
}

/** Operations of these sets take a record of options: new resources belong here. */
const patSets = build(
  {
    specialitiesImmediateTlcActions: ['specialitiesImmediateTlc', 'hcd/specialities', 'pat-public'],
    favoritesActions: ['favorites', 'favorite'],
    knowPatientsActions: ['knowPatientsActions', 'known-patient'],
    careTeamActions: ['careTeam', 'care-team/availabilities'],
    appointmentsActions: ['appointments', 'appointments'],
    documentsActions: ['documents', 'documents'],
    documentsAppointmentActions: ['documentsAppointment', 'documents'],
    documentsReceivedAppointmentActions: ['documentsReceived', 'documents'],
    documentsUpdateActions: ['documentsUpdate', 'update-documents'],
    tlcFeedbackActions: ['feedback-tlc', 'feedback-tlc'],
    generalFeedbackActions: ['report', 'feedback', 'report'],
    waitingAttempts: ['waiting-attempts', 'waiting-attempts'],
    multiAppointments: ['multi-appointments', 'multi-appointments'],
    connectionInformation: ['connectionInformation', 'connection-information', 'pat'],
    appointmentsOldActions: ['appointmentsOld', 'appointments'],
    passwordCheckAction: ['passwordCheck', 'password-check', 'auth'],
    resetEmailAction: ['resetEmail', 'change-email', 'pat/account/profile'],
    hcdTlcImmediateActions: ['hcdTlcImmediate', 'hcd/tlc/immediate', 'pat-public'],
    emailConfirmationActions: ['emailConfirmations', 'email-confirmation', 'pat-public'],
    availabilitiesActions: ['availabilities', 'availabilities-grouped', 'pat-public'],
    hcdAvailabilitiesActions: ['hcd', 'hcd/availabilities', 'pat-public'],
    homePageAction: ['patHomeData', 'home'],
  },
  actionsGeneratorV2,
);

/** Operations of these sets take their arguments by position. */
const positionalPatSets = build(
  {
    videoSessionsActions: ['videoSessions', 'video-sessions'],
    publicVideoSessionActions: ['publicVideoSessions', 'video-sessions', 'pat-public'],
    specialitiesActions: ['specialities', 'specialities', 'pat-public'],
    consultationReasonsActions: ['consultationReasons', 'consultation-reason-hcd', 'pat-public'],
    consultationReasonsNameActions: ['consultationReasonsName', 'consultation-reason-hcd', 'pat-public'],
    userActions: ['user', 'user'],
    centersActions: ['center-hcd', 'center-hcd', 'pat-public'],
    practitionersActions: ['practitioners', 'practitioner-hcd', 'pat-public'],
    paymentsActions: ['payments', 'cards'],
    paymentsDefaultCard: ['paymentsDefaultCard', 'default-cards'],
    cardsActions: ['cards', 'hcd/cards', 'pat-public'],
    registrationsActions: ['registrations', 'registrations', 'pat-public'],
    paymentsMethodsActions: ['paymentMethods', 'payment-methods'],
    paymentsSetupIntentsActions: ['paymentSetupIntents', 'setup-intents'],
    paymentsIntents: ['paymentsIntents', 'payment-intents'],
    confirmationsActions: ['confirmations', 'confirmations'],
    resendConfirmationsActions: ['resendConfirmations', 'resend-confirmations', 'pat', '2.0.0'],
    profilesActions: ['profiles', 'profiles'],
    instructionsActions: ['instructions', 'instruction-hcd', 'pat-public'],
    authPasswordChangesActions: ['authPasswordChanges', 'password-changes', 'auth'],
    authPasswordRequests: ['authPasswordRequests', 'password-requests', 'auth'],
    deleteUserRequests: ['deleteUserRequests', 'delete-user-requests'],
    knownPractitioners: ['knownPractitioners', 'known-practitioners'],
    authRefresh: ['authRefresh', 'auth/refresh'],
    localitiesActions: ['localities', 'localities', 'pat-public'],
    shareDocument: ['shareDocument', 'share-documents'],
    favoritePractitioners: ['favoritePractitioners', 'favorite-practitioners'],
    referringPractitioners: ['referringPractitioners', 'referring-practitioners'],
    phoneRequests: ['phoneRequests', 'phone-requests'],
    nexmoCalls: ['nexmoCalls', 'nexmo/calls'],
    contactsSupport: ['contactsSupport', 'contacts/support', 'pat-public'],
    applicationSettings: ['applicationSettings', 'applicationSettings', 'pat-public'],
    availabilityClosestActions: ['availabilityClosest', 'availability-closests', 'pat-public'],
    notificationActions: ['notification', 'device-tokens'],
    centersTreeAction: ['centersTree', 'hcd/cards', 'pat-public'],
    availabilitiesDefaultActions: ['availabilities', 'availabilities', 'pat-public'],
  },
  actionsGenerator,
);

/** The account and its authentication: every answer lands in the one slice of the signed-in user. */
export const sharedActions = build(
  {
    usersLoginActions: ['users', 'login', 'auth'],
    authPasswordResetActions: ['users', 'password-resets', 'auth'],
    usersLogoutActions: ['users', 'logout', 'auth'],
    usersMeActions: ['users', 'users/me'],
    usersActions: ['users', 'users'],
  },
  actionsGeneratorV2,
);

export const patActions = { ...patSets, ...positionalPatSets, hcdActions };

/** What the patient's app shares with the practitioner's side of the platform. */
export const proActions = {
  videoSessionsActions: patActions.videoSessionsActions,
  tlcFeedbackActions: patActions.tlcFeedbackActions,
};

export const resourceActions = { pat: patActions, pro: proActions, shared: sharedActions };
