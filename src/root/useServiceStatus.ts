import { useEffect } from 'react';
import { getEnv } from '@/config/getEnv';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useLogin } from '@/hooks/useLogin';
import { setPublicKey } from '@/store/slices/serverConfiguration';

/**
 * Plain requests beside the REST client: they must work before it exists and while the platform is down.
 * Null for an answer that is a failure or cannot be read; it rejects when there is no answer.
 */
async function fetchText(url: string): Promise<string | null> {
  const answer = await fetch(url);
  return answer.ok ? answer.text().catch(() => null) : null;
}

const announce = (service: string, channel: string, status: boolean) => ({
  type: 'ANNOUNCEMENT',
  payload: { service, channel, status },
});

/** Asks once per start whether the patient app is up and whether payload encryption is on. */
export function useMaintenanceKelvo(started: boolean): { isOnline: boolean } {
  const dispatch = useAppDispatch();
  const isOnline = useAppSelector((state) => state.announcements.maintenance.MOBILE_PATIENT);
  const url = getEnv('URL');

  useEffect(() => {
    if (!started) return;
    const check = async (service: string, channel: string) => {
      const body = await fetchText(`${url}/healthcheck/status/${service}`);
      dispatch(announce(service, channel, body === 'ok'));
    };
    // Without any answer the flags keep their values: being offline is not a maintenance.
    check('MOBILE_PATIENT', 'maintenance').catch(() => undefined);
    check('MOBILE_PATIENT_ENCRYPTION', 'encryption').catch(() => undefined);
  }, [started, url, dispatch]);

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
