import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { beforeEach, expect, it, vi } from 'vitest';
import { Events } from '@/services/events';
import { messageSuccess } from '@/services/messages';
import { TabBar } from './TabBar';

vi.mock('@/services/analytics', () => ({ trackEvent: () => {} }));
vi.mock('@/services/messages', () => ({ messageSuccess: vi.fn() }));
vi.mock('@/models/operations/videoSessions', () => ({ liveSessions: () => [] }));

const calls: string[] = [];
const routes = ['home', 'main_search', 'tlc', 'login'].map((name) => ({ key: name, name }));
const navigation = {
  emit: ({ type, target }: { type: string; target: string }) => {
    calls.push(`${type} ${target}`);
    return { defaultPrevented: false, preventDefault: () => calls.push('prevent') };
  },
  navigate: (name: string) => calls.push(`navigate ${name}`),
};

const show = (index: number, global = {}) => {
  const store = createStore(() => ({ global, videoSessions: { items: [] } }));
  const props = { state: { routes, index }, descriptors: {}, navigation } as unknown as BottomTabBarProps;
  return render(
    <Provider store={store}>
      <TabBar {...props} />
    </Provider>,
  );
};

beforeEach(() => {
  calls.length = 0;
  vi.mocked(messageSuccess).mockClear();
});

it.each([
  { tab: 'Recherche', current: 0, expected: ['tabPress main_search', 'navigate main_search'] },
  { tab: 'Accueil', current: 0, expected: ['tabPress home'] },
  { tab: 'Téléconsultations', current: 0, expected: ['tabPress tlc', 'navigate tlc', 'prevent'] },
  { tab: 'Téléconsultations', current: 2, expected: ['tabPress tlc', 'prevent'] },
])('opens "$tab" from tab $current', ({ tab, current, expected }) => {
  show(current);
  fireEvent.click(screen.getByRole('button', { name: tab }));
  expect(calls).toEqual(expected);
});

it.each([{ firstLaunch: true }, { showBottomTab: false }])('is absent while %o', (global) => {
  show(0, global);
  expect(screen.queryAllByRole('button')).toEqual([]);
});

it('tells of each new document once, also after the tabs were built anew', () => {
  show(0).unmount();
  show(0);
  for (const [resource, action] of [
    ['document', 'CREATED'],
    ['document', 'UPDATED'],
    ['appointment', 'CREATED'],
  ])
    Events.send({ type: '@@WS/MESSAGE', message: { resource, action } });
  expect(messageSuccess).toHaveBeenCalledOnce();
});
