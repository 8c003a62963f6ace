import { expect, it } from 'vitest';
import { setUpJourneys } from './journey';
import { openAccount, received } from './patient';

const journey = setUpJourneys();

it('sends what a patient types as cipher text', async () => {
  await openAccount(journey);
  const [login] = await received(journey, 'POST /auth/login');
  expect(login).toMatchObject({
    encrypted: true,
    body: { username: 'anna@example.fr', password: 'Secret123!' },
  });
  expect(Object.keys(JSON.parse(login?.raw ?? ''))).toEqual(['cipher']);
  expect(login?.raw).not.toContain('anna');
});

it('says when the platform cannot be reached, and goes on when it is back', async () => {
  const { page } = journey;
  await openAccount(journey);
  await journey.stopPlatform();
  const notice = page.getByText(/Kelvo est en cours de maintenance/);
  await notice.waitFor({ timeout: 40_000 });
  await journey.picture('platform-lost');

  await journey.startPlatform();
  await notice.waitFor({ state: 'hidden', timeout: 15_000 });
  await page.getByTestId('TabBar/home').click();
  await page.getByText(/Bon(jour|soir) Anna/).waitFor();
});
