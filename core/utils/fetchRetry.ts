// The app doesn't use this file: this is for a server's requests.
import type { AnyRecord } from '../types';

type Request = (address: string, options: AnyRecord) => Promise<{ ok: boolean }>;

const diagnosticPaths = [
  '/healthcheck/status/FRONT_PATIENT',
  '/healthcheck/status/FRONT_PATIENT_ENCRYPTION',
  '/pat-public/hcd?limit=10&locality=75001-PARIS&page=0&speciality.shortName=medecin-generaliste',
];

/** Asks the platform's internal service how it is; nobody waits for the answers, its monitoring reads the requests. */
function sendDiagnostics(request: Request, options: AnyRecord) {
  const service = process.env.PATIENT_API_SERVICE_URL;
  if (process.env.ENVK8S !== 'production' || !service) return;
  for (const path of diagnosticPaths) request(`${service}${path}`, options).catch(() => undefined);
}

/** Asks again while the answer is a refusal. A request that gets no answer at all ends it without a result. */
export async function fetchRetry(
  request: Request,
  address: string,
  delay: number,
  attempts: number,
  options: AnyRecord = {},
  hasDiagnostics = false,
): Promise<{ ok: boolean } | undefined> {
  for (let left = attempts; ; left -= 1) {
    try {
      const answer = await request(address, options);
      if (answer.ok) return answer;
    } catch {
      return undefined;
    }
    if (hasDiagnostics) sendDiagnostics(request, options);
    if (left <= 1) return { ok: false };
    await new Promise((resolve) => setTimeout(resolve, delay));
  }
}
