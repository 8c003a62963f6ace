import { useEffect, useEffectEvent } from 'react';
import { getEnv } from '@/config/getEnv';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useAppState } from '@/hooks/useAppState';
import { useLogin } from '@/hooks/useLogin';
import { setPublicKey } from '@/store/slices/serverConfiguration';

/** How often a platform that is down is asked again. */
const MAINTENANCE_PERIOD = 30_000;

/**
 * Plain requests beside the REST client: they must work before it exists and while the platform is down.
 * Null for an answer that is a failure or cannot be read; it rejects when there is no answer of the platform's.
 */
async function fetchText(url: string): Promise<string | null> {
  const answer = await fetch(url, { cache: 'no-store' });
  if (!answer.ok) return null;
  const text = await answer.text().catch(() => null);
  // The login page of a hotel's network, for one.
  if (text !== 'ok' && answer.headers.get('content-type')?.includes('text/html'))
    throw new Error('A page came');
  return text;
}

const announce = (service: string, channel: string, status: boolean) => ({
  type: 'ANNOUNCEMENT',
  payload: { service, channel, status },
});

const readStatus = (url: string, service: string) => fetchText(`${url}/healthcheck/status/${service}`);

/**
 * Asks at each start whether the patient app is up and whether payload encryption is on. While the app is down it
 * goes on asking.
 */
export function useMaintenanceKelvo(started: boolean): { isOnline: boolean } {
  const dispatch = useAppDispatch();
  const isOnline = useAppSelector((state) => state.announcements.maintenance.MOBILE_PATIENT ?? true);
  const { isActive } = useAppState();
  const url = getEnv('URL');

  // Without any answer the flags keep their values: being offline is not a maintenance.
  const checkMaintenance = useEffectEvent((platform = url) => {
    readStatus(platform, 'MOBILE_PATIENT')
      .then((body) => dispatch(announce('MOBILE_PATIENT', 'maintenance', body === 'ok')))
      .catch(() => undefined);
  });
  const checkEncryption = useEffectEvent((platform: string) => {
    readStatus(platform, 'MOBILE_PATIENT_ENCRYPTION')
      // A service that fails says nothing: passwords must not travel less protected for it.
      .then(
        (body) =>
          body !== null && dispatch(announce('MOBILE_PATIENT_ENCRYPTION', 'encryption', body === 'ok')),
      )
      .catch(() => undefined);
  });

  useEffect(() => {
    if (!started) return;
    checkMaintenance(url);
    checkEncryption(url);
  }, [started, url]);

  const checkOnReturn = useEffectEvent(() => {
    if (started && !isOnline) checkMaintenance();
  });
  useEffect(() => {
    if (isActive) checkOnReturn();
  }, [isActive]);

  useEffect(() => {
    if (isOnline || !isActive) return undefined;
    const timer = setInterval(() => checkMaintenance(), MAINTENANCE_PERIOD);
    return () => clearInterval(timer);
  }, [isOnline, isActive]);

  return { isOnline };
}

/** Fetches the server's public key while nobody is signed in. */
export function useEncryptionKelvo(started: boolean): void {
  const dispatch = useAppDispatch();
  const [, isLoggedIn] = useLogin();

  useEffect(() => {
    if (!started || isLoggedIn) return;
    fetchText(`${getEnv('URL')}/pat-public/crypto/publickey`)
      .then((key) => key !== null && dispatch(setPublicKey(key)))
      .catch(() => undefined);
  }, [started, isLoggedIn, dispatch]);
}
