import { render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { ApplicationVersion } from './ApplicationVersion';

const build = vi.hoisted(() => ({
  manifest: {} as Record<string, unknown>,
  encryption: true,
  environment: 'test',
}));
vi.mock('@/config/appManifest', () => ({ appManifest: build.manifest }));
vi.mock('@/hooks/store', () => ({ useAppSelector: () => build.encryption }));
vi.mock('@/config/getEnv', () => ({ getEnv: () => build.environment }));

it.each([
  [{}, true, 'test', 'Version 2.3.7-788-0123abcd-v  (beta)'],
  [{}, false, 'prod', 'Version 2.3.7-788-0123abcd'],
  [{ version_last_commit: '  ' }, true, 'prod', 'Version 2.3.7-788'],
  [{ version_code_push: 0, version_last_commit: undefined }, true, 'prod', 'Version 2.3.7-0'],
  [{ version: '' }, true, 'prod', ''],
])('of the build %o (encrypted: %s, %s) is "%s"', (own, encryption, environment, label) => {
  const usual = { version: '2.3.7', version_app: '2.3.7', version_code_push: 788 };
  Object.assign(build, { encryption, environment });
  Object.assign(build.manifest, usual, { version_last_commit: '0123abcdef' }, own);
  expect(render(<ApplicationVersion />).container.textContent).toBe(label);
});
