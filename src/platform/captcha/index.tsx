import ConfirmHcaptcha from '@hcaptcha/react-native-hcaptcha';
import { useEffect, useRef } from 'react';
import type * as sandbox from './SandboxCaptcha';
import { captchaFailures, type CaptchaProps } from './types';

type MessageEvent = Parameters<ConfirmHcaptcha['props']['onMessage']>[0];

/** A release without a site key lets nobody through; only developers' builds carry the sandbox's stand-in. */
function KeylessCaptcha({ isOpen, onMessage }: Omit<CaptchaProps, 'siteKey'>) {
  useEffect(() => {
    if (isOpen && !__DEV__) onMessage('error');
  }, [isOpen, onMessage]);
  if (!__DEV__) return null;
  const { SandboxCaptcha } = require('./SandboxCaptcha') as typeof sandbox;
  return <SandboxCaptcha isOpen={isOpen} onMessage={onMessage} />;
}

/** The service's challenge in a web view over the whole screen. */
export function Captcha({ siteKey, isOpen, onMessage }: CaptchaProps) {
  const challenge = useRef<ConfirmHcaptcha>(null);
  const stopExpiry = useRef<() => void>(undefined);

  useEffect(() => {
    if (!isOpen) return undefined;
    // The token of an earlier run must not expire in the name of this one's.
    stopExpiry.current?.();
    const widget = challenge.current;
    widget?.show();
    return () => widget?.hide();
  }, [isOpen]);

  useEffect(() => () => stopExpiry.current?.(), []);

  const handleMessage = (event: MessageEvent) => {
    const { data } = event.nativeEvent;
    if (!data || data === 'open') return;
    if (event.success) {
      stopExpiry.current = event.markUsed;
      onMessage(data);
    } else if (data === 'challenge-closed') {
      onMessage('cancel');
    } else {
      onMessage((captchaFailures as readonly string[]).includes(data) ? data : 'error');
    }
  };

  if (!siteKey) return <KeylessCaptcha isOpen={isOpen} onMessage={onMessage} />;
  return (
    <ConfirmHcaptcha
      ref={challenge}
      size="invisible"
      siteKey={siteKey}
      baseUrl="https://hcaptcha.com"
      languageCode="fr"
      onMessage={handleMessage}
    />
  );
}
