import { expect, it } from 'vitest';
import { setUpJourneys } from './journey';
import { lastCode, openApp, pauseBetweenPresses, pickDate, received } from './patient';

const journey = setUpJourneys();

const button = (name: string | RegExp) => journey.page.getByRole('button', { name });
const type = (field: string, text: string) => journey.page.getByTestId(`Input/${field}`).last().fill(text);

async function openRegistration() {
  const { page } = journey;
  await openApp(journey);
  await page.getByTestId('TabBar/login').click();
  await button('Pas encore de compte ?').click();
  await page.getByText('Nouveau sur Kelvo ?').waitFor();
}

async function fillIn() {
  const { page } = journey;
  await type('phoneNumber', '06 12 34 56 78');
  await type('email', 'lea@example.fr');
  await type('emailConf', 'lea@example.fr');
  await type('password', 'Bonjour2026');
  await page.getByRole('checkbox', { name: "J'accepte les conditions d'utilisation" }).click();
}

async function passCaptcha(answer: string) {
  await journey.page.getByRole('checkbox', { name: 'Je suis humain' }).click();
  await button(answer).click();
}

const typeCode = (code: string) =>
  journey.page.locator('[id="PhoneCodeValidation/PinCodeInput"]').pressSequentially(code);

async function saveProfile() {
  const { page } = journey;
  await page.getByText('Finalisez votre inscription').waitFor();
  await journey.picture('registration-profile');
  await type('firstName', 'Léa');
  await type('lastName', 'Girard');
  await page.getByTestId('radioButtonF').click();
  await pickDate(journey, 'birthDate', '1990-05-17');
  await button('Enregistrer').click();
  await page.getByText('Profil ajouté avec succès').waitFor();
  await page.getByText(/Bon(jour|soir) Léa/).waitFor();
}

it('registers a patient: account, phone, profile', async () => {
  const { page } = journey;
  await openRegistration();
  await journey.picture('registration');
  await button("S'inscrire").click();
  await page.getByText("Vous devez accepter les conditions d'utilisation").waitFor();
  await page.getByText('Merci de cocher la case ci-dessus').first().waitFor();
  await journey.picture('registration-empty');
  expect(await received(journey, 'POST /pat-public/registrations')).toEqual([]);

  await pauseBetweenPresses(journey);
  await fillIn();
  await passCaptcha('Réussir');
  await journey.picture('registration-filled');
  await button("S'inscrire").click();
  await page.getByText('Entrer le code reçu par SMS au').waitFor();
  await journey.picture('registration-code');
  const [registration] = await received(journey, 'POST /pat-public/registrations');
  expect(registration).toMatchObject({
    encrypted: true,
    body: { username: 'lea@example.fr', country: 'FR', 'h-captcha-response': 'sandbox-captcha-ok' },
  });

  await typeCode(await lastCode(journey, 'sms'));
  await saveProfile();
  const [profile] = await received(journey, 'POST /pat/profiles');
  expect(profile?.body).toMatchObject({ id: null, firstName: 'Léa', birthDate: '1990-05-17' });
  await page.getByTestId('TabBar/other').waitFor();
});

it('keeps what was typed when the server refuses, and resumes a registration after a restart', async () => {
  const { page } = journey;
  await openRegistration();
  await fillIn();
  await passCaptcha('Laisser expirer');
  expect(await page.getByRole('checkbox', { name: 'Je suis humain' }).isChecked()).toBe(false);
  await passCaptcha('Se faire refuser par le serveur');
  await button("S'inscrire").click();
  await page.getByText('Captcha invalide').waitFor();
  await page.getByTestId('ModalView/OK').click();
  expect(await page.getByRole('checkbox', { name: 'Je suis humain' }).isChecked()).toBe(false);
  expect(await page.getByTestId('Input/password').last().inputValue()).toBe('Bonjour2026');

  await passCaptcha('Réussir');
  await button("S'inscrire").click();
  await page.getByText('Entrer le code reçu par SMS au').waitFor();
  await typeCode('0000');
  await page.getByText('Ce code est invalide. Veuillez réessayer ou en demander un nouveau.').waitFor();
  await journey.picture('registration-wrong-code');
  expect(await page.locator('[id="PhoneCodeValidation/PinCodeInput"]').inputValue()).toBe('');

  await page.goto(journey.url);
  await page.getByTestId('TabBar/login').click();
  await page.getByText(/Vous avez une inscription en attente/).waitFor();
  await journey.picture('registration-pending');
  await button('Continuer').click();
  await page.getByText('Entrer le code reçu par SMS au').waitFor();

  await page.getByText('Envoyer un nouveau code').click();
  await page.getByRole('radio', { name: /Au même numéro/ }).click();
  await journey.picture('registration-new-code');
  await button('Renvoyer le code').click();
  await expect.poll(() => received(journey, 'POST /pat/resend-confirmations')).toHaveLength(1);
  await page.getByText('Renvoie du code SMS').waitFor({ state: 'detached' });
});

it('finds its place again for a patient who went back in the middle, and whose last answer was lost', async () => {
  const { page } = journey;
  await openRegistration();
  await fillIn();
  await passCaptcha('Réussir');
  await button("S'inscrire").click();
  await page.getByText('Entrer le code reçu par SMS au').waitFor();
  // The steps themselves ask nothing.
  expect(await page.getByText(/Vous avez une inscription en attente/).count()).toBe(0);
  await page.goBack();
  await page.goBack();
  await type('username', 'lea@example.fr');
  await type('password', 'Bonjour2026');
  await page.getByTestId('Input/submit/').last().click();
  await page.getByText(/Vous avez une inscription en attente/).waitFor();
  await button('Continuer').click();
  await typeCode(await lastCode(journey, 'sms'));

  const lost = { afterwards: true, breakOff: true };
  await journey.control('fail', { path: '/pat/profiles', method: 'POST', ...lost });
  await saveProfile();
  expect(await received(journey, 'POST /pat/profiles')).toHaveLength(1);
});
