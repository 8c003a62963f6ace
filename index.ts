import '@/root/arrayCopies';
import '@/components/atoms/GestureRoot';
// A browser fetches the fonts while it runs the rest of the scripts.
import '@/hooks/useKitFonts';
import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { AppHOC } from '@/root/AppHOC';
// These do something by being loaded, and would be loaded too late by the tabs.
import '@/components/atoms/iconFonts';
import '@/hooks/useDeepLink';
import { getEnv } from '@/config/getEnv';
import { crashReporter } from '@/platform/crashReporter';

function initConfigErrors(): void {
  const address = getEnv('SENTRY');
  if (address) crashReporter.start(address);
  LogBox.ignoreAllLogs();
}

/** Libraries may write what a request or a screen holds; a device's log is readable by others. */
function silenceConsole(): void {
  const silent = () => {};
  Object.assign(globalThis.console, {
    log: silent,
    info: silent,
    warn: silent,
    error: silent,
    group: silent,
  });
}

silenceConsole();
initConfigErrors();
registerRootComponent(AppHOC);
