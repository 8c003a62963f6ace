import { render, waitFor } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { Captcha } from '@/platform/captcha';

type Settings = Record<string, (token?: string) => void>;

const onMessage = vi.fn();
const draw = (isOpen: boolean) => <Captcha siteKey="key" isOpen={isOpen} onMessage={onMessage} />;
const script = () => document.head.querySelector('script');

afterEach(() => {
  onMessage.mockClear();
  globalThis.hcaptcha = undefined;
});

it('asks the service once per challenge, and hears of a token that expires later', async () => {
  const widgets: Settings[] = [];
  const service = {
    render: vi.fn((_container: unknown, settings: unknown) => String(widgets.push(settings as Settings))),
    execute: vi.fn(),
    remove: vi.fn(),
  };
  const { rerender, unmount } = render(draw(false));
  expect(script()).toBeNull();

  // Without a network the challenge fails, and the next one tries again.
  rerender(draw(true));
  script()?.dispatchEvent(new Event('error'));
  await waitFor(() => expect(onMessage).toHaveBeenLastCalledWith('error'));
  rerender(draw(false));

  rerender(draw(true));
  globalThis.hcaptcha = service;
  script()?.dispatchEvent(new Event('load'));
  await waitFor(() => expect(service.execute).toHaveBeenLastCalledWith('1'));
  widgets[0]?.callback?.('token');
  expect(onMessage).toHaveBeenLastCalledWith('token');
  rerender(draw(false));
  widgets[0]?.['expired-callback']?.();
  expect(onMessage).toHaveBeenLastCalledWith('expired');

  rerender(draw(true));
  await waitFor(() => expect(service.execute).toHaveBeenLastCalledWith('2'));
  expect(service.remove).toHaveBeenLastCalledWith('1');
  widgets[1]?.['close-callback']?.();
  expect(onMessage).toHaveBeenLastCalledWith('cancel');
  unmount();
  expect(service.remove).toHaveBeenLastCalledWith('2');
});
