import { useEffect, useState } from 'react';
import { withDeadline } from '@core/rest/deadline';
import { Typography } from '@/components/atoms/Typography';
import { configGlobalNetworkFilterOptions } from '@/config/networkFilterOptions';
import { Button2 } from '@/forms/inputs/Button2';
import { useNetwork } from '@/hooks/useNetwork';
import { getDeviceComplexInformations } from '@/platform/deviceReport';
import type { DeviceReport } from '@/platform/deviceReport/types';
import { appRestart } from '@/services/appRestart';
import { flushPersistor } from '@/store/store';
import { _FormSharedDevSettings } from './_FormSharedDevSettings';
import { Section } from './Section';
import { StopWatch } from './StopWatch';

/** Asks the platform once, and says how long the answer took. */
async function measureAnswer(): Promise<string> {
  const { pingServerUrl, httpMethod, pingTimeout } = configGlobalNetworkFilterOptions();
  const watch = new StopWatch();
  watch.start();
  try {
    const { status } = await withDeadline(
      undefined,
      (signal) => fetch(pingServerUrl, { method: httpMethod, signal }),
      pingTimeout,
    );
    return `Réponse ${status} en ${Math.round(watch.getElapsedMilliseconds() ?? 0)} ms`;
  } catch {
    return `Pas de réponse après ${Math.round(watch.getElapsedSeconds() ?? 0)} s`;
  }
}

/** For those who build and try the app. */
export function ToolsSection() {
  const [answer, setAnswer] = useState('');
  const [isReached] = useNetwork();
  const [device, setDevice] = useState<DeviceReport>();
  useEffect(() => void getDeviceComplexInformations().then(setDevice), []);
  return (
    <>
      <Section title="Textes">
        <_FormSharedDevSettings />
      </Section>
      <Section title="Plateforme">
        <Button2
          testID="Gallery/ping"
          text="Mesurer sa réponse"
          onPress={() => void measureAnswer().then(setAnswer)}
        />
        <Typography>{answer}</Typography>
        <Typography>{isReached ? 'Joignable' : 'Injoignable, ou coupée d’Internet'}</Typography>
      </Section>
      <Section title="Appareil">
        {Object.entries(device ?? {}).map(([name, value]) => (
          <Typography key={name}>{`${name} : ${value ?? '–'}`}</Typography>
        ))}
        <Button2
          testID="Gallery/flush"
          text="Effacer l’état enregistré et redémarrer"
          onPress={() => void flushPersistor().then(appRestart)}
        />
      </Section>
    </>
  );
}
