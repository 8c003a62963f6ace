import { randomBytes } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { DEMO_PASSWORD, demoAccounts } from './data/demoAccounts';
import { startSandbox } from './server';

const SECRET_FILE = '.cache/sandbox-secret';

/** Kept beside the project, so that a restart signs nobody out. */
function readSecret(): string {
  try {
    return readFileSync(SECRET_FILE, 'utf8');
  } catch {
    const secret = randomBytes(32).toString('hex');
    mkdirSync('.cache', { recursive: true });
    writeFileSync(SECRET_FILE, secret, { mode: 0o600 });
    return secret;
  }
}

void startSandbox({
  port: Number(process.env.SANDBOX_PORT ?? 8100),
  control: process.env.SANDBOX_CONTROL === '1',
  staticDir: process.env.SANDBOX_STATIC,
  secret: readSecret(),
  onMessage: ({ kind, to, text }) => console.log(`${kind === 'sms' ? 'SMS' : 'Mail'} to ${to}: ${text}`),
  onRefusal: (request, { status, message }) => console.log(`Refused ${request} (${status}): ${message}`),
}).then(({ url }) => {
  console.log(`The local platform answers at ${url}`);
  for (const { username } of demoAccounts()) console.log(`Demo account: ${username} / ${DEMO_PASSWORD}`);
});
