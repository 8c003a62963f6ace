import type { JournalEntry } from '../sandbox/control';
import type { Journey } from './journey';

/** Opens the account of the demonstration patient Anna, who signs in first. */
export async function openAccount({ page, url }: Journey) {
  await page.goto(url);
  await page.getByTestId('TabBar/login').click();
  await page.getByTestId('Input/username').fill('anna@example.fr');
  await page.getByTestId('Input/password').fill('Secret123!');
  await page.getByRole('button', { name: 'Se connecter' }).click();
  await page.getByTestId('TabBar/other').click();
  await page.getByText('Anna Moreau').waitFor();
}

/** What the platform received, such as "POST /pat/profiles", oldest first. */
export async function received({ control }: Journey, request: string) {
  const journal = await control<JournalEntry[]>('journal');
  return journal.filter(({ method, path }) => `${method} ${path}` === request);
}
