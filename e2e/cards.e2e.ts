import { expect, it } from 'vitest';
import { setUpJourneys } from './journey';
import { fillInCard, handsOf, openAccount, received } from './patient';

const journey = setUpJourneys();
const { button, read } = handsOf(journey);

const card = (name: string | RegExp) => journey.page.getByRole('radio', { name });

async function addCard(number: string, picture: string) {
  await button('Ajouter une carte').click();
  await fillInCard(journey, 'Anna Moreau', number);
  await journey.picture(picture);
  await button('Ajouter la carte').click();
}

async function deleteCard(name: RegExp) {
  await button(name).click();
  await read('Annuler');
  await button('Supprimer la carte').click();
}

it('keeps the payment cards of the account', async () => {
  const { page } = journey;
  await openAccount(journey);
  await button('Mes moyens de paiement').click();
  await journey.picture('cards');
  await deleteCard(/^Supprimer la carte mastercard/);
  await card(/mastercard/).waitFor({ state: 'detached' });
  await deleteCard(/^Supprimer la carte visa/);
  await read('Veuillez ajouter un moyen de paiement pour le règlement de vos consultations.');
  await journey.picture('cards-none');

  await addCard('4242424242424242', 'card-first');
  await read('Carte ajoutée avec succès');
  await card(/visa se terminant par 4242/).waitFor();
  const [first] = await received(journey, 'POST /pat/setup-intents');
  expect(first?.body).toMatchObject({ isDefault: false, allowSaveCard: true });

  // Left ticked as the default card; deleting it makes the first one the default again.
  await button('Ajouter la carte').waitFor({ state: 'detached' });
  await addCard('5555555555554444', 'card-second');
  await card(/mastercard se terminant par 4444, carte par défaut/).waitFor();
  await button('Ajouter la carte').waitFor({ state: 'detached' });
  await deleteCard(/^Supprimer la carte mastercard/);
  await card(/visa se terminant par 4242, carte par défaut/).waitFor();

  await addCard('4000000000000002', 'card-refused');
  await read(/Votre carte est invalide \(code\s: s_510\)/);
  await page.getByTestId('ModalView/OK').click();
});

it('says when a card could not be deleted, and shows the list again', async () => {
  const { page } = journey;
  await openAccount(journey);
  await button('Mes moyens de paiement').click();
  await page.context().setOffline(true);
  await deleteCard(/^Supprimer la carte visa/);
  await read(/Vous n'êtes pas connecté à internet/);
  await page.getByTestId('ModalView/OK').click();
  await card(/visa/).waitFor();
});
