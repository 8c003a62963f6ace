import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { SandboxCaptcha } from './SandboxCaptcha';
import type { CaptchaProps } from './types';

interface CaptchaService {
  render(container: unknown, settings: Record<string, unknown>): string;
  execute(widget: string): void;
  remove(widget: string): void;
}

declare global {
  var hcaptcha: CaptchaService | undefined;
}

const SCRIPT = 'https://js.hcaptcha.com/1/api.js?render=explicit&recaptchacompat=off&hl=fr';
let loading: Promise<CaptchaService> | undefined;

/** A failed load is tried again at the next challenge. */
const loadService = () =>
  (loading ??= new Promise<CaptchaService>((resolve, reject) => {
    const script = document.createElement('script');
    const fail = () => {
      script.remove();
      loading = undefined;
      reject(new Error('The captcha service is out of reach'));
    };
    script.src = SCRIPT;
    script.async = true;
    script.addEventListener('load', () => (globalThis.hcaptcha ? resolve(globalThis.hcaptcha) : fail()));
    script.addEventListener('error', fail);
    document.head.append(script);
  }));

/** The service's challenge over the page. */
export function Captcha({ siteKey, isOpen, onMessage }: CaptchaProps) {
  if (!siteKey) return <SandboxCaptcha isOpen={isOpen} onMessage={onMessage} />;
  return <ServiceCaptcha siteKey={siteKey} isOpen={isOpen} onMessage={onMessage} />;
}

function ServiceCaptcha({ siteKey, isOpen, onMessage }: CaptchaProps) {
  const container = useRef<View>(null);
  const removeWidget = useRef<() => void>(undefined);
  const report = useEffectEvent(onMessage);

  useEffect(() => {
    if (!isOpen) return undefined;
    let isGivenUp = false;
    // The widget of an answered challenge stays, to tell when its token expires.
    removeWidget.current?.();
    const start = async () => {
      try {
        const service = await loadService();
        if (isGivenUp) return;
        const say = (message: string) => () => report(message);
        const widget = service.render(container.current, {
          sitekey: siteKey,
          size: 'invisible',
          callback: (token: string) => report(token),
          'close-callback': say('cancel'),
          'chalexpired-callback': say('cancel'),
          'expired-callback': say('expired'),
          'error-callback': say('error'),
        });
        removeWidget.current = () => {
          removeWidget.current = undefined;
          service.remove(widget);
        };
        service.execute(widget);
      } catch {
        if (!isGivenUp) report('error');
      }
    };
    void start();
    return () => {
      isGivenUp = true;
    };
  }, [isOpen, siteKey]);

  useEffect(() => () => removeWidget.current?.(), []);

  return <View ref={container} />;
}
