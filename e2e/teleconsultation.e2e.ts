import { it } from 'vitest';
import { setUpJourneys } from './journey';
import { handsOf, logIn, openApp, signIn } from './patient';

const journey = setUpJourneys();
const { button, read } = handsOf(journey);

/** What the practitioner does next; nothing happens by itself then. */
const practitioner = (status: string) => journey.control('practitioner', { isAway: true, status });

const announce = (status: boolean) => {
  const payload = { service: 'MOBILE_PATIENT', channel: 'maintenance', status };
  return journey.control('push', { message: { action: 'ANNOUNCEMENT', payload } });
};

const press = (testID: string) => journey.page.getByTestId(testID).last().click();

/** The last steps of the checklist: what the device can do, and the start. */
async function enterWaitingRoom() {
  await journey.control('practitioner', { isAway: true });
  await press('TlcValidationTechRequirements/Next');
  await press('TeleconsultationValidationList/Start');
  await read(/^Nous contactons votre praticien/);
}

it('leads a patient without appointment through a call to the prescription', async () => {
  const { page } = journey;
  await openApp(journey);
  await signIn(journey);
  await press('TabBar/tlc');
  await press('permission-stop-asking');
  await page
    .getByTestId(/^TeleconsultationFindImmediate\/TlcListPractitioner/)
    .first()
    .click();
  await page.getByRole('checkbox').first().click();
  await page.getByRole('checkbox').last().click();
  await press('UserProfiles/Select');
  await page.getByRole('radio').first().click();
  await press('TlcValidationConsultationReason/Select');
  await page.getByText('Suivi de traitement').last().click();
  await press('TlcValidationCard/Continue');
  await enterWaitingRoom();
  await journey.picture('teleconsultation-request');

  // The answer leaves a half-done form alone, and an app that starts anew finds its way back.
  await button('Document').click();
  await read('Télécharger un document');
  await practitioner('WAITING');
  await read('Télécharger un document');
  await page.goBack();
  await read('vous a mis en attente !');
  await journey.control('fail', { path: '/pat/video-sessions', method: 'GET', breakOff: true });
  await page.reload();
  await button('Reprendre ma téléconsultation').click();
  await read('vous a mis en attente !');
  await journey.picture('teleconsultation-waiting');
  await practitioner('STARTED');
  await button('Couper le micro').click();
  await button('Activer le micro').waitFor();
  await journey.picture('teleconsultation-call');
  // A maintenance breaks off no call.
  await announce(false);
  await button('Activer le micro').click();
  await practitioner('FINISHED');
  await read(/Merci pour votre patience/);
  await announce(true);
  await read('Votre téléconsultation est terminée !');
  // Over it lies the question how it went.
  await page.keyboard.press('Escape');
  await read('Document partagé :');
  await journey.picture('teleconsultation-end');
  await page.getByText('Ordonnance').last().click();
  await page.locator('canvas').waitFor();
  await page.goBack();
  await button("Retour à l'accueil").click();
  await page.getByText(/^Bon(jour|soir) Anna$/).waitFor();
});

it('leads into a booked teleconsultation from its card, and out of it when the practitioner refuses', async () => {
  const { page } = journey;
  await openApp(journey);
  await signIn(journey);
  const startDate = new Date(Date.now() + 5 * 60_000).toISOString();
  await journey.control('appointment', { id: '20003', change: { startDate } });
  await press('ApplicationCard / RDV');
  await press('EntityCardAppointment/join');
  await press('TlcValidationCard/Continue');
  await enterWaitingRoom();
  await press('TabBar/main_search');
  await practitioner('REFUSED');
  await read(/^Votre praticien ne peut malheureusement pas donner suite/);
  await button('Retour à la fiche praticien').click();
  await page.getByText(/^Bon(jour|soir) Anna$/).waitFor();
});

it('opens the checklist of the booked teleconsultation that a link names, or says why not', async () => {
  const { page, url } = journey;
  await page.goto(`${url}/tlc/5022/2037?appointmentId=20003`);
  await logIn(journey);
  await read("Plus qu'une étape pour appeler le Dr. Mehdi RICHARD");
  await read('Carte');
  await page.goto(`${url}/tlc/5022/9999`);
  await read(/votre praticien n'est plus disponible/);
  await journey.control('appointment', { id: '20003', change: { appointmentStatus: 'CANCELLED' } });
  await page.goto(`${url}/tlc/5022/2037?appointmentId=20003`);
  await read('Mon rendez-vous');
});
