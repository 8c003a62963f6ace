import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isPage } from '@core/rest/httpError';
import { getEnv } from '@/config/getEnv';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useAppState } from '@/hooks/useAppState';
import { useLogin } from '@/hooks/useLogin';
import { setPublicKey } from '@/store/slices/serverConfiguration';

/** How often a platform that is down, or hasn't answered yet, is asked again. */
const PERIOD = 30_000;

/**
 * Plain requests beside the REST client: they must work before it exists and while the platform is down.
 * Null for a platform that fails, undefined for one that refuses to say; it rejects without an answer of the platform's.
 */
async function fetchText(url: string): Promise<string | null | undefined> {
  const answer = await fetch(url, { cache: 'no-store' });
  if (answer.status >= 500) return null;
  const text = await answer.text();
  // The login page of a hotel's network, for one.
  if (text !== 'ok' && isPage(answer.headers, text)) throw new Error('A page came');
  return answer.ok ? text : undefined;
}

const announce = (service: string, channel: string, status: boolean) => ({
  type: 'ANNOUNCEMENT',
  payload: { service, channel, status },
});

const readStatus = (service: string) => fetchText(`${getEnv('URL')}/healthcheck/status/${service}`);

/**
 * Asks at each start whether the patient app is up and whether payload encryption is on. It goes on asking until there
 * is an answer, and while the app is down.
 */
export function useMaintenanceKelvo(started: boolean): { isOnline: boolean } {
  const dispatch = useAppDispatch();
  const isOnline = useAppSelector((state) => state.announcements.maintenance.MOBILE_PATIENT ?? true);
  const { isActive } = useAppState();
  const url = getEnv('URL');
  const [answeredBy, setAnsweredBy] = useState<string>();
  const isKnown = answeredBy === url;
  const isAsking = useRef(false);

  // Without any answer the flags keep their values: being offline is not a maintenance.
  const checkMaintenance = async () => {
    const body = await readStatus('MOBILE_PATIENT');
    if (body !== undefined) dispatch(announce('MOBILE_PATIENT', 'maintenance', body === 'ok'));
  };
  const checkEncryption = async () => {
    const body = await readStatus('MOBILE_PATIENT_ENCRYPTION');
    // A service that fails says nothing: passwords must not travel less protected for it.
    if (typeof body === 'string')
      dispatch(announce('MOBILE_PATIENT_ENCRYPTION', 'encryption', body === 'ok'));
  };
  const check = useEffectEvent(() => {
    if (!started || (isKnown && isOnline) || isAsking.current) return;
    isAsking.current = true;
    const checks = isKnown ? [checkMaintenance()] : [checkMaintenance(), checkEncryption()];
    Promise.all(checks)
      .then(
        () => setAnsweredBy(url),
        () => undefined,
      )
      .finally(() => {
        isAsking.current = false;
      });
  });

  // oxlint-disable-next-line react/exhaustive-effect-dependencies -- each of them asks anew
  useEffect(() => check(), [started, url, isActive]);
  useEffect(() => {
    if ((isKnown && isOnline) || !isActive) return undefined;
    const timer = setInterval(() => check(), PERIOD);
    return () => clearInterval(timer);
  }, [isKnown, isOnline, isActive]);

  return { isOnline };
}

/** Fetches the server's public key while nobody is signed in. */
export function useEncryptionKelvo(started: boolean): void {
  const dispatch = useAppDispatch();
  const [, isLoggedIn] = useLogin();

  useEffect(() => {
    if (!started || isLoggedIn) return;
    fetchText(`${getEnv('URL')}/pat-public/crypto/publickey`)
      .then((key) => typeof key === 'string' && dispatch(setPublicKey(key)))
      .catch(() => undefined);
  }, [started, isLoggedIn, dispatch]);
}
