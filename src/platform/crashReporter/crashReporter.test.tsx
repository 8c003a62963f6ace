import { useState } from 'react';
import { AppRegistry } from 'react-native';
import { expect, it, vi } from 'vitest';
import { crashReporter } from './index';

it('tells an error that took the page away from one that did not', async () => {
  window.addEventListener('error', (event) => event.preventDefault());
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const handle = vi.fn();
  crashReporter.onScriptError(vi.fn());
  crashReporter.onScriptError(handle);

  const fatal = new Error('in a drawing');
  let breakDown: (isBroken: boolean) => void = () => {};
  const Screen = () => {
    const [isBroken, setBroken] = useState(false);
    breakDown = setBroken;
    if (isBroken) throw fatal;
    return 'Bonjour';
  };
  document.body.innerHTML = '<div id="root"></div>';
  AppRegistry.registerComponent('app', () => Screen);
  AppRegistry.runApplication('app', { rootTag: document.getElementById('root') });
  await vi.waitFor(() => expect(document.body.textContent).toBe('Bonjour'));

  const harmless = new Error('in a press');
  window.dispatchEvent(new ErrorEvent('error', { error: harmless }));
  await vi.waitFor(() => expect(handle).toHaveBeenCalledWith(harmless, false));

  breakDown(true);
  await vi.waitFor(() => expect(handle).toHaveBeenLastCalledWith(fatal, true));
  expect(handle).toHaveBeenCalledTimes(2);
});
