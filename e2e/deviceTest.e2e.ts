import { expect, it } from 'vitest';
import { setUpJourneys } from './journey';
import { handsOf, openApp, pauseBetweenPresses, received, signIn } from './patient';

const journey = setUpJourneys();
const { button, closeMessage, read } = handsOf(journey);

declare const opened: MediaStreamTrack[];

it('tests connection, microphone and camera from the card of a booked teleconsultation', async () => {
  const { page } = journey;
  await page.addInitScript(() => {
    const tracks: MediaStreamTrack[] = [];
    Object.assign(globalThis, { opened: tracks });
    const { mediaDevices } = navigator;
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      tracks.push(...stream.getTracks());
      return stream;
    };
  });
  await page.context().grantPermissions(['camera']);
  await openApp(journey);
  await signIn(journey);
  await page.getByTestId('ApplicationCard / RDV').click();
  await page.getByTestId('EntityCardAppointment/deviceTest').click();
  await read(/^Connexion (excellente|moyenne)$/);

  await page.context().setOffline(true);
  await button('Tester ma connexion').click();
  await read(/^Vous n'êtes pas connecté à internet/);
  await page.context().setOffline(false);
  expect(await received(journey, 'GET /speed-test')).toHaveLength(1);

  // This browser keeps the microphone from the page until the patient changes its settings.
  await button('Tester mon micro').click();
  await page.getByTestId('permission-next').click();
  await read(/ouvrez les réglages du site/);
  await page.context().grantPermissions(['camera', 'microphone']);
  await closeMessage();
  await button('Tester mon micro').click();
  await pauseBetweenPresses(journey);
  await button('Tester mon micro').click();
  await page.getByLabel('Niveau du micro').waitFor();
  await button('Tester ma caméra').click();
  await page.waitForFunction(() => Number(document.querySelector('video')?.videoWidth) > 0);
  await journey.picture('device-test');

  await page.goBack();
  await read('Mes rendez-vous');
  expect(await page.evaluate(() => opened.map(({ readyState }) => readyState))).toEqual(['ended', 'ended']);
});
